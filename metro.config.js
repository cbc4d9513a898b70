const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getPostHogExpoConfig } = require('posthog-react-native/metro');

// gives the code of a release an id, by which the crash reporter finds its source map
const config = getPostHogExpoConfig(__dirname);

// lets the app import a .wasm file: in a browser, it reads QR codes
config.resolver.assetExts.push('wasm');

// Compiled files contain the settings and the path of this folder, but all copies of the project on a machine share Metro's
// cache. This version keeps files apart that were compiled with other settings or in another folder.
const fromOutside = Object.entries(process.env)
  .filter(([name]) => name.startsWith('TOVALIN_'))
  .sort();
config.cacheVersion = createHash('sha256')
  .update(__dirname)
  .update(readFileSync('settings/development.json'))
  .update(readFileSync('app.config.ts'))
  .update(JSON.stringify(fromOutside))
  .digest('hex');

// The usage reporter imports this library at start for its surveys, which the app does not use.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'react-native-svg' && /[\\/]posthog-react-native[\\/]/.test(context.originModulePath)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
