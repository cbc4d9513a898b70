/**
 * The props of every view that scrolls sideways. A tap on an iPhone's clock scrolls the page to its top, but only while
 * no second view on the screen waits for that tap.
 */
export const sideways = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  keyboardShouldPersistTaps: 'handled',
  scrollsToTop: false,
} as const;
