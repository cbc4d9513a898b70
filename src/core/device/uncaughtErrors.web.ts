// a browser goes on by itself
export const surviveErrors = () => undefined;
