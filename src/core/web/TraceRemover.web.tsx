// in a browser the site's pages run in a sandboxed iframe, which stores nothing
export const TraceRemover = () => null;
