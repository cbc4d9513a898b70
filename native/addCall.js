/** Inserts `call` into native code that Expo has generated, after `line`. */
module.exports = (code, [line, call]) => {
  if (!code.includes(line)) throw new Error(`The native code has no "${line.trim()}", after which a call belongs`);
  return code.includes(call) ? code : code.replace(line, line + call);
};
