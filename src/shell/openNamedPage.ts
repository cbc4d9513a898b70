/** Only a browser's address can name a page. */
export const openNamedPage = () => undefined;
