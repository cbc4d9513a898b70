// a browser sends its own and lets nobody change it
export const userAgent = {};
