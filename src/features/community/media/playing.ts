import { useIsFocused } from '@react-navigation/native';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Pauses what plays now. */
let pauseOther: (() => void) | undefined;

const AWAKE = 'community player';
// a browser may refuse it, and the sound plays all the same
const ignore = () => undefined;

/**
 * Keeps order among the players: when one begins, the one before it pauses; and it pauses when its page is covered or
 * the app is left. The screen stays on meanwhile.
 */
export function usePlaysAlone(isPlaying: boolean, pause: () => void) {
  const isInView = useIsFocused();
  const stop = useEffectEvent(pause);
  useEffect(() => {
    if (!isPlaying) return;
    if (!isInView) return stop();
    const pauseThis = () => stop();
    pauseOther?.();
    pauseOther = pauseThis;
    activateKeepAwakeAsync(AWAKE).catch(ignore);
    const app = AppState.addEventListener('change', (state) => {
      if (state === 'background') stop();
    });
    return () => {
      app.remove();
      if (pauseOther !== pauseThis) return;
      pauseOther = undefined;
      deactivateKeepAwake(AWAKE).catch(ignore);
    };
  }, [isPlaying, isInView]);
}
