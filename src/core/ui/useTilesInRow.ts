import { useWindowDimensions } from 'react-native';

/**
 * How many tiles stand side by side: `most`, or fewer where the longest word in their names would break. `narrowest` is
 * the part of the screen that each one needs with texts of ordinary size.
 */
export function useTilesInRow(most: number, narrowest = 98) {
  const { width, fontScale } = useWindowDimensions();
  return Math.max(1, Math.min(most, Math.floor(width / (narrowest * fontScale))));
}
