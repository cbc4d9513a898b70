/** A change to a file with native code that Expo has generated: inserts each call after its line. */
module.exports = (calls) => (app) => {
  for (const [line, call] of calls) {
    const code = app.modResults.contents;
    if (!code.includes(line)) throw new Error(`The native code has no "${line.trim()}", after which a call belongs`);
    if (!code.includes(call)) app.modResults.contents = code.replace(line, line + call);
  }
  return app;
};
