// The last line of a run, for people and for CI: "N passed, N failed, N skipped".
module.exports = class {
  onRunComplete(_, { testResults, numPassedTests, numFailedTests, numPendingTests }) {
    const crashedFiles = testResults.filter((file) => file.testExecError).length;
    const count = `${numPassedTests} passed, ${numFailedTests + crashedFiles} failed, ${numPendingTests} skipped`;
    // Jest writes its own summary after this.
    process.once('exit', () => process.stdout.write(`\n${count}\n`));
  }
};
