const { copyFile, readdir } = require('node:fs/promises');
const { join } = require('node:path');

const { withAppBuildGradle, withDangerousMod, withMainApplication } = require('expo/config-plugins');

/** What is added to the Android app's own code, each after a line that is there. */
const additions = [
  ['loadReactNative(this)\n', '    SendOnce.install()\n'],
  ['PackageList(this).packages.apply {\n', '          add(EarlyScripts())\n'],
];
// EarlyScripts needs it, in the version that react-native-webview comes with
const library = "dependencies { implementation 'androidx.webkit:webkit:1.14.0' }\n";

const add = (code, [line, addition]) => {
  if (!code.includes(line)) throw new Error(`The Android app has no "${line.trim()}", which native/android.js expects`);
  return code.includes(addition) ? code : code.replace(line, line + addition);
};

/** Takes the Java files beside this one into the Android app. */
module.exports = (config) => {
  const withCalls = withMainApplication(config, (app) => {
    app.modResults.contents = additions.reduce(add, app.modResults.contents);
    return app;
  });
  const withLibrary = withAppBuildGradle(withCalls, (app) => {
    if (!app.modResults.contents.includes(library)) app.modResults.contents += `\n${library}`;
    return app;
  });
  return withDangerousMod(withLibrary, ['android', async (app) => {
    const code = join(app.modRequest.platformProjectRoot, 'app/src/main/java/com/tovalin/app');
    const files = (await readdir(__dirname)).filter((name) => name.endsWith('.java'));
    await Promise.all(files.map((name) => copyFile(join(__dirname, name), join(code, name))));
    return app;
  }]);
};
