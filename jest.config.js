require('./test/developmentSettings');

// Packages that ship only modules, which Jest cannot run as they are.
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
  // React Compiler takes part for the app's own code, as in its build
  transform: { '/src/(?!.+\\.test\\.).+\\.tsx?$': [babel, { caller: { ...caller, supportsReactCompiler: true } }] },
  testMatch: ['<rootDir>/{src,test,service}/**/*.test.{ts,tsx}'],
  setupFiles: ['@shopify/flash-list/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
  reporters: ['default', '<rootDir>/test/closingLine.js'],
  clearMocks: true,
  // time stands still, and passes while a test waits for something: 50 ms with each look, on any machine
  fakeTimers: { enableGlobally: true, doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate', 'clearImmediate'] },
  // ends only what hangs: the first run of all has thousands of files to translate
  testTimeout: 600_000,
  // a busy machine is no leak, as Jest would have it after half a second
  workerGracefulExitTimeout: 60_000,
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) =>
    pattern.replace('(.pnpm|', `(.pnpm|${modules.join('|')}|`),
  ),
};
