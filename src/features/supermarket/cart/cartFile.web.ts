/** A browser keeps the same lines in its own store. */
export const addLine = (file: string, line: string) =>
  localStorage.setItem(file, `${localStorage.getItem(file) ?? ''}\n${line}`);
