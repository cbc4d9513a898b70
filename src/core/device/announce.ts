import { AccessibilityInfo } from 'react-native';

/**
 * Lets the phone's screen reader say what has just appeared on the screen. An iPhone would otherwise break it off for the
 * next notice, or for the page that opens meanwhile.
 */
export const announce = (text: string) =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true, priority: 'high' });

/** Whether a screen reader is on. */
export const isReadAloud = () => AccessibilityInfo.isScreenReaderEnabled();
