import { Pressable, type PressableProps } from 'react-native';

/**
 * Takes presses without being a button to screen readers. Otherwise VoiceOver would not find the buttons in it, and
 * TalkBack would stop at it and read a button without a name.
 */
export const PressArea = (props: PressableProps) => <Pressable accessible={false} focusable={false} {...props} />;
