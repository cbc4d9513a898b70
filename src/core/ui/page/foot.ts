import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useSyncExternalStore } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';

import { navigator } from '../../navigation/navigation';
import { spacing } from '../theme';

/** How high the buttons at the foot of each open page stand, by the key of its route. */
const useFeet = create<{ heights: Partial<Record<string, number>> }>(() => ({ heights: {} }));
const tell = (page: string, height?: number) =>
  useFeet.setState(({ heights }) => ({ heights: { ...heights, [page]: height } }));

/** Keeps notices off the foot of the page that calls this. */
export function useClearFoot(height: number) {
  const page = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!page || !height) return;
    tell(page, height);
    return () => tell(page);
  }, [page, height]);
}

const followPages = (changed: () => void) => navigator.addListener('state', changed);
const pageOnTop = () => (navigator.isReady() && navigator.getCurrentRoute()?.key) || '';

/** How far from the screen's lower edge a notice stands: above the buttons of the page on top. */
export function useAboveFoot() {
  const { bottom } = useSafeAreaInsets();
  const page = useSyncExternalStore(followPages, pageOnTop);
  const foot = useFeet(({ heights }) => heights[page]);
  return (foot ?? bottom) + spacing.small;
}
