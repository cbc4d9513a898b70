const { withAppDelegate } = require('expo/config-plugins');

const addCalls = require('./addCalls');

/** By default an iPhone stores the service's responses in a file, where they stay after the user has logged out. */
const keepNoAnswers = [
  '    let delegate = ReactNativeDelegate()\n',
  `    URLCache.shared.memoryCapacity = 0
    URLCache.shared.diskCapacity = 0
`,
];

module.exports = (config) => withAppDelegate(config, addCalls([keepNoAnswers]));
