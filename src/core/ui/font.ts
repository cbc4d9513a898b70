/** The fonts that are built into the app, by their names there. */
export const myanmarFont = 'Pyidaungsu';
export const iconFont = 'icons';
