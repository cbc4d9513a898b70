/** Prints the number of passed and failed tests as the last line of Jest's report. */
module.exports = class {
  onRunComplete(_, { numPassedTests, numFailedTests, numFailedTestSuites }) {
    console.log(`tests: ${numPassedTests} passed, ${Math.max(numFailedTests, numFailedTestSuites)} failed`);
  }
};
