// a browser does not tell whether there is such an app
export const openApp = async (_link: string): Promise<boolean> => false;
