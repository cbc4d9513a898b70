const { copyFile } = require('node:fs/promises');
const { join } = require('node:path');

const { withDangerousMod, withMainApplication } = require('expo/config-plugins');

const begin = 'loadReactNative(this)\n';
const call = '    SendOnce.install()\n';

/** Adds SendOnce.java to the Android app and has it called at start. */
module.exports = (config) => {
  const withCall = withMainApplication(config, (app) => {
    const { contents } = app.modResults;
    if (!contents.includes(begin)) throw new Error('The Android app begins otherwise than native/sendOnce.js expects');
    if (!contents.includes(call)) app.modResults.contents = contents.replace(begin, begin + call);
    return app;
  });
  return withDangerousMod(withCall, ['android', async (app) => {
    const { platformProjectRoot } = app.modRequest;
    await copyFile(require.resolve('./SendOnce.java'), join(platformProjectRoot, 'app/src/main/java/com/tovalin/app/SendOnce.java'));
    return app;
  }]);
};
