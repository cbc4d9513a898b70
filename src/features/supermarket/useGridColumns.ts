import { useWindowDimensions } from 'react-native';

/** How many products or stores stand side by side. */
export function useGridColumns() {
  const { width } = useWindowDimensions();
  return width >= 800 ? 4 : width >= 500 ? 3 : 2;
}
