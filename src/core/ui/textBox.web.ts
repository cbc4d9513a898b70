/** Lays texts out as phones do: by default, a long word widens its box, and short texts in a row are squeezed. */
export const textBox = { flexShrink: 0, minWidth: 0, maxWidth: '100%', wordWrap: 'anywhere' };
