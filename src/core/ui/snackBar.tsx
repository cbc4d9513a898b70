import { Snackbar } from 'react-native-paper';
import { create } from 'zustand';

import type { ErrorState } from '../api/result';
import { Text } from './Text';
import { useFill, type AnyColor } from './theme';

type Action = { label: string; onPress: () => void };
type Message = { id: number; text: string; color: AnyColor; seconds: number; floating: boolean; action?: Action };

/** One shows, the others wait for their turn. */
const useMessages = create<{ waiting: Message[] }>(() => ({ waiting: [] }));
let count = 0;

const show = (message: Omit<Message, 'id'>) => useMessages.setState(({ waiting }) => ({ waiting: [...waiting, { ...message, id: (count += 1) }] }));
const drop = (id: number) => useMessages.setState(({ waiting }) => ({ waiting: waiting.filter((one) => one.id !== id) }));

/** For a new try: what is still said of the last one would only mislead. */
export const clearSnackBars = () => useMessages.setState({ waiting: [] });

const strongDanger = '#ff5252';

export const showErrorSnackBar = (text: string) => show({ text, color: strongDanger, seconds: 5, floating: false });
export const showColoredSnackBar = (text: string, color: Message['color'] = 'info') => show({ text, color, seconds: 2, floating: false });
export const showFloatingSnackBar = (text: string, color: Message['color'] = 'info', seconds = 2) => show({ text, color, seconds, floating: true });
export const showActionSnackBar = (text: string, action: Action) => show({ text, color: '#000000', seconds: 5, floating: false, action });

const errorTexts: Partial<Record<ErrorState, string>> = {
  no_internet: 'No Internet connection! ',
  not_found: 'Your requested data not found!',
  connection_timeout: 'Connection Timeout! Try Again',
  too_many_request: 'Too Many Request! Try Again Later',
  validate_err: 'Please fill valid form',
  server_error: 'Internal Server Error! Try Again',
};

/** Tells why a submit failed. */
export const showErrorStateMessage = (error: ErrorState) => showColoredSnackBar(errorTexts[error] ?? 'Unknown Error', 'danger');

/** The root draws this once, above the pages and dialogs. */
export function SnackBarHost() {
  const message = useMessages(({ waiting }) => waiting[0]);
  const fill = useFill();
  if (!message) return null;
  const { id, text, color, seconds, floating, action } = message;
  return (
    <Snackbar
      key={id}
      visible
      duration={seconds * 1000}
      onDismiss={() => drop(id)}
      action={action && { ...action, textColor: fill('info') }}
      style={{ backgroundColor: fill(color) }}
      wrapperStyle={floating ? { bottom: 72 } : undefined}
    >
      <Text color="onBrand">{text}</Text>
    </Snackbar>
  );
}
