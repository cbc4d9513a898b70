import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';

import type { ErrorState } from '../../api/result';
import { Arriving } from '../animation';
import { Text } from '../Text';
import { radius, spacing, useFill, type AnyColor } from '../theme';

type Action = { label: string; onPress: () => void };
type Message = { id: number; text: string; color: AnyColor; seconds: number; floating: boolean; action?: Action };

/** One shows, the others wait for their turn. */
const useMessages = create<{ waiting: Message[] }>(() => ({ waiting: [] }));
let count = 0;

const show = (message: Omit<Message, 'id'>) =>
  useMessages.setState(({ waiting }) => ({ waiting: [...waiting, { ...message, id: (count += 1) }] }));
const drop = (id: number) =>
  useMessages.setState(({ waiting }) => ({ waiting: waiting.filter((one) => one.id !== id) }));

/** For a new try: what is still said of the last one would only mislead. */
export const clearSnackBars = () => useMessages.setState({ waiting: [] });

const strongDanger = '#ff5252';

export const showErrorSnackBar = (text: string) => show({ text, color: strongDanger, seconds: 5, floating: false });
export const showColoredSnackBar = (text: string, color: Message['color'] = 'info') =>
  show({ text, color, seconds: 2, floating: false });
export const showFloatingSnackBar = (text: string, color: Message['color'] = 'info', seconds = 2) =>
  show({ text, color, seconds, floating: true });
export const showActionSnackBar = (text: string, action: Action) =>
  show({ text, color: '#000000', seconds: 5, floating: false, action });

const errorTexts: Partial<Record<ErrorState, string>> = {
  no_internet: 'No Internet connection! ',
  not_found: 'Your requested data not found!',
  connection_timeout: 'Connection Timeout! Try Again',
  too_many_request: 'Too Many Request! Try Again Later',
  validate_err: 'Please fill valid form',
  server_error: 'Internal Server Error! Try Again',
};

/** Tells why a submit failed. */
export const showErrorStateMessage = (error: ErrorState) =>
  showColoredSnackBar(errorTexts[error] ?? 'Unknown Error', 'danger');

function SnackBar({ id, text, color, seconds, floating, action }: Message) {
  const fill = useFill();
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    const timer = setTimeout(() => drop(id), seconds * 1000);
    return () => clearTimeout(timer);
  }, [id, seconds]);
  const act = () => {
    drop(id);
    action?.onPress();
  };
  return (
    <Arriving
      delay={0}
      role="alert"
      style={[styles.bar, { backgroundColor: fill(color), bottom: bottom + (floating ? FLOATING : spacing.small) }]}
    >
      <Text color="onBrand" style={styles.text}>
        {text}
      </Text>
      {action && (
        <Pressable role="button" onPress={act} style={styles.action}>
          <Text kind="strong" color={fill('info')}>
            {action.label}
          </Text>
        </Pressable>
      )}
    </Arriving>
  );
}

/** The root draws this once, above the pages and dialogs. */
export function SnackBarHost() {
  const message = useMessages(({ waiting }) => waiting[0]);
  return message && <SnackBar key={message.id} {...message} />;
}

/** Clear of the buttons at the foot of a page. */
const FLOATING = 72;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: spacing.small,
    right: spacing.small,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.button,
    paddingLeft: spacing.large,
  },
  text: { flex: 1, paddingVertical: spacing.medium, paddingRight: spacing.large },
  action: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.large },
});
