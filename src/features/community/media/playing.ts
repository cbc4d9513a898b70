import { useIsFocused } from '@react-navigation/native';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { create } from 'zustand';

import { useScrolledAway } from '@/core/ui/scroll/scrolledAway';

/** What pauses the one that plays now. */
export const usePlaying = create<{ pause?: () => void }>(() => ({}));

const AWAKE = 'community player';
// a browser may refuse it, and the sound plays all the same
const ignore = () => undefined;

/**
 * Keeps order among the players: when one begins, the one before it pauses; and it pauses when it is scrolled away, its
 * page is covered or the app is left. The screen stays on meanwhile. The player's view gets the ref.
 *
 * While a video fills the screen nothing is scrolled, and the phone's own player sees to it when the app is left: on
 * Android that screen alone makes the app count as left.
 */
export function usePlaysAlone(isPlaying: boolean, pause: () => void, fillsScreen = false) {
  const isInView = useIsFocused();
  const view = useScrolledAway(isPlaying && !fillsScreen, pause);
  const stop = useEffectEvent(pause);
  const leave = useEffectEvent(() => {
    if (!fillsScreen) pause();
  });
  useEffect(() => {
    if (!isPlaying) return;
    if (!isInView) return stop();
    const pauseThis = () => stop();
    usePlaying.getState().pause?.();
    usePlaying.setState({ pause: pauseThis });
    activateKeepAwakeAsync(AWAKE).catch(ignore);
    const follow = (state: typeof AppState.currentState) => {
      if (state === 'background') leave();
    };
    const app = AppState.addEventListener('change', follow);
    // it took a while to load, and begins when the app has already been left
    follow(AppState.currentState);
    return () => {
      app.remove();
      if (usePlaying.getState().pause !== pauseThis) return;
      usePlaying.setState({ pause: undefined });
      deactivateKeepAwake(AWAKE).catch(ignore);
    };
  }, [isPlaying, isInView]);
  return view;
}
