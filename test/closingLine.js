/** Ends Jest's report with one plain line. */
module.exports = class {
  onRunComplete(_, { numPassedTests, numFailedTests, numFailedTestSuites }) {
    console.log(`tests: ${numPassedTests} passed, ${Math.max(numFailedTests, numFailedTestSuites)} failed`);
  }
};
