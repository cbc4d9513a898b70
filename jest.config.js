require('./test/developmentSettings');

// Packages that contain only ES modules, which Jest must compile first.
const modules = [
  '@noble',
  '@shopify',
  'htmlparser2',
  'dom-serializer',
  'domhandler',
  'domutils',
  'domelementtype',
  'entities',
];
const { transform, transformIgnorePatterns } = require('jest-expo/android/jest-preset');
const [babel, { caller }] = transform['\\.[jt]sx?$'];

module.exports = {
  preset: 'jest-expo/android',
  // React Compiler compiles the app's own code, as in a build
  transform: { '/src/(?!.+\\.test\\.).+\\.tsx?$': [babel, { caller: { ...caller, supportsReactCompiler: true } }] },
  testMatch: ['<rootDir>/{src,test,service}/**/*.test.{ts,tsx}'],
  setupFiles: ['@shopify/flash-list/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  reporters: ['default', '<rootDir>/test/closingLine.js'],
  clearMocks: true,
  // time passes only while a test waits, 50 ms with each look, so that tests do not depend on the machine's speed
  fakeTimers: { enableGlobally: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] },
  // long, since the very first run compiles thousands of files: it ends only tests that hang
  testTimeout: 600_000,
  // by default Jest reports a leak if a worker needs more than half a second to end, as on a busy machine
  workerGracefulExitTimeout: 60_000,
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(.pnpm|', `(.pnpm|${modules.join('|')}|`),
  ),
};
