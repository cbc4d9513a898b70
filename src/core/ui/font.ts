/** The Myanmar font, built into the app under this name. */
export const myanmarFont = 'Pyidaungsu';
