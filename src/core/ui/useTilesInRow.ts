import { useWindow } from './theme';

/**
 * How many tiles stand in a row: `most`, or fewer if a long word in their names would break. `narrowest` is the width that
 * a tile needs with texts of ordinary size.
 */
export function useTilesInRow(most: number, narrowest = 98) {
  const { width, fontScale } = useWindow();
  return Math.max(1, Math.min(most, Math.floor(width / (narrowest * fontScale))));
}
