/** Only browsers need styles here. */
export const textBox = {};
