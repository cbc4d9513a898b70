const { withAppDelegate } = require('expo/config-plugins');

const addCall = require('./addCall');

/** By default an iPhone stores the service's responses in a file, where they stay after the user has logged out. */
const keepNoAnswers = [
  '    let delegate = ReactNativeDelegate()\n',
  `    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
`,
];

module.exports = (config) =>
  withAppDelegate(config, (app) => {
    app.modResults.contents = addCall(app.modResults.contents, keepNoAnswers);
    return app;
  });
