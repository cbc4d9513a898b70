import { useEffect, useSyncExternalStore } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';

import { navigator, pageOnTop, type PageKey } from '../../navigation/navigation';
import { usePageKey } from '../../navigation/usePageKey';
import { spacing } from '../theme';

/** How high the buttons at the foot of each open page stand. */
const useFeet = create<{ heights: Partial<Record<PageKey, number>> }>(() => ({ heights: {} }));
const tell = (page: PageKey, height?: number) =>
  useFeet.setState(({ heights }) => ({ heights: { ...heights, [page]: height } }));

/** Keeps notices off the foot of the page that calls this. */
export function useClearFoot(height: number) {
  const page = usePageKey();
  useEffect(() => {
    if (!page || !height) return;
    tell(page, height);
    return () => tell(page);
  }, [page, height]);
}

const followPages = (changed: () => void) => navigator.addListener('state', changed);

/** How far from the screen's lower edge a notice stands: above the buttons of the page on top. */
export function useAboveFoot() {
  const { bottom } = useSafeAreaInsets();
  const page = useSyncExternalStore(followPages, pageOnTop) ?? '';
  const foot = useFeet(({ heights }) => heights[page]);
  return (foot ?? bottom) + spacing.small;
}
