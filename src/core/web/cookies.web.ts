// in a browser the site's pages run in a sandboxed iframe, which stores no cookies
export const forgetWebSignIns = () => undefined;
