const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getPostHogExpoConfig } = require('posthog-react-native/metro');

// marks the code of a release, so that a crash report finds its source map
const config = getPostHogExpoConfig(__dirname);

// the decoder of QR codes in a browser
config.resolver.assetExts.push('wasm');

// For the browser the settings are written into the code, and for the pages inside the app the place of this folder.
// Metro keeps what it has built for every copy on this machine, so each of both needs files of its own.
const fromOutside = Object.entries(process.env)
  .filter(([name]) => name.startsWith('TOVALIN_'))
  .sort();
config.cacheVersion = createHash('sha256')
  .update(__dirname)
  .update(readFileSync('settings/development.json'))
  .update(readFileSync('app.config.ts'))
  .update(JSON.stringify(fromOutside))
  .digest('hex');

// The usage reporter would draw surveys, which we never ask for; what it shares with another part is loaded at start.
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'react-native-svg' && /[\\/]posthog-react-native[\\/]/.test(context.originModulePath)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
