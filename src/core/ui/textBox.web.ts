/** As on phones: a browser else lets a long word widen its place, and squeezes short texts that stand in a row. */
export const textBox = { flexShrink: 0, minWidth: 0, maxWidth: '100%', wordWrap: 'anywhere' };
