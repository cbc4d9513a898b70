const { withAppDelegate } = require('expo/config-plugins');

const addCall = require('./addCall');

/** An iPhone would keep the answers of the service in a file, also those to users who have logged out. */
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
