const { copyFile } = require('node:fs/promises');
const { join } = require('node:path');

const { withAppBuildGradle, withDangerousMod, withMainApplication } = require('expo/config-plugins');

/** The classes beside this file: each is called in the Android app's own code, after a line that stands there. */
const classes = {
  RequestRules: ['loadReactNative(this)\n', '    RequestRules.install()\n'],
  EarlyScripts: ['PackageList(this).packages.apply {\n', '          add(EarlyScripts())\n'],
};
// EarlyScripts needs it, in the version that react-native-webview comes with
const library = "dependencies { implementation 'androidx.webkit:webkit:1.14.0' }\n";

const addCall = (code, [line, call]) => {
  if (!code.includes(line)) throw new Error(`The Android app has no "${line.trim()}", which native/android.js expects`);
  return code.includes(call) ? code : code.replace(line, line + call);
};

module.exports = (config) => {
  const withCalls = withMainApplication(config, (app) => {
    app.modResults.contents = Object.values(classes).reduce(addCall, app.modResults.contents);
    return app;
  });
  const withLibrary = withAppBuildGradle(withCalls, (app) => {
    if (!app.modResults.contents.includes(library)) app.modResults.contents += `\n${library}`;
    return app;
  });
  return withDangerousMod(withLibrary, [
    'android',
    async (app) => {
      const code = join(app.modRequest.platformProjectRoot, 'app/src/main/java/com/tovalin/app');
      for (const name of Object.keys(classes))
        await copyFile(require.resolve(`./${name}.java`), join(code, `${name}.java`));
      return app;
    },
  ]);
};
