/** A phone lays out its texts as they should be. */
export const textBox = {};
