// in a browser the site's pages lie in a frame that keeps nothing
export const TraceRemover = () => null;
