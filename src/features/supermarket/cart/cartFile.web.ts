/** A browser has no files: the lines are stored in `localStorage`. */
export const addLine = (file: string, line: string) =>
  localStorage.setItem(file, `${localStorage.getItem(file) ?? ''}\n${line}`);
