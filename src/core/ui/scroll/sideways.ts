import { takesTaps } from './ScrollView';

/**
 * The props of every view that scrolls sideways. A tap on an iPhone's clock scrolls the page to its top, but only while
 * no second view on the screen waits for that tap.
 */
export const sideways = {
  ...takesTaps,
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  scrollsToTop: false,
} as const;
