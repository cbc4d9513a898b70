import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTexts } from '../../i18n/texts';
import { useGoBack } from '../../navigation/usePageKey';
import { Button } from '../Button';
import { useCloseDialog } from '../dialogs/overlay';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { spacing } from '../theme';

const pictures = {
  no_connection: require('../../../../assets/images/no_connection.png'),
  not_found: require('../../../../assets/images/404.png'),
  server_error: require('../../../../assets/images/500.png'),
  unknown: require('../../../../assets/images/unknown.png'),
  denied: require('../../../../assets/icons/denied_removebg.png'),
  empty: require('../../../../assets/images/empty_slip.png'),
} as const;

type StatusProps = {
  picture?: keyof typeof pictures;
  size?: number;
  icon?: 'error' | 'login' | 'success';
  title?: string;
  text?: string;
  children?: ReactNode;
};

/** The one layout of all these views: a picture or an icon, what happened, and what to do. */
export function StatusView({ picture, size = 200, icon, title, text, children }: StatusProps) {
  return (
    <View style={styles.view}>
      {picture && (
        <Image
          source={pictures[picture]}
          style={[styles.picture, { width: size, height: size }]}
          contentFit="contain"
        />
      )}
      {icon && <Icon name={icon} size={48} color={icon === 'error' ? 'danger' : 'brand'} />}
      {title && (
        <Text kind="title" color="brand" center>
          {title}
        </Text>
      )}
      {!!text && <Text center>{text}</Text>}
      {children && <View style={styles.actions}>{children}</View>}
    </View>
  );
}

export type Retry = { retry?: () => void };
// these few texts are English in every language
const TryAgain = ({ retry, look }: Retry & { look?: 'outlined' }) =>
  retry && <Button label="Try Again" look={look} onPress={retry} />;

export const NoConnectionView = ({ retry }: Retry) => (
  <StatusView picture="no_connection" title="No Connection" text="Check your internet connection and try again....">
    <TryAgain retry={retry} />
  </StatusView>
);
export const TimeoutErrorView = ({ retry }: Retry) => (
  <StatusView icon="error" text="The connection has timeout....">
    <TryAgain retry={retry} />
  </StatusView>
);
/** Takes `retry` where a later request may succeed. */
export function NotFoundView({ retry }: Retry) {
  const t = useTexts();
  return (
    <StatusView picture="not_found" size={260} title="Oops!" text="We couldn't find the page you looking for">
      {retry && <Button label={t('try_again')} onPress={retry} />}
    </StatusView>
  );
}
export const ServerErrorView = ({ retry }: Retry) => (
  <StatusView picture="server_error" size={260} title="Server Error" text="Internal Server Error!....">
    <TryAgain retry={retry} />
  </StatusView>
);
export function TooManyRequestsView({ retry }: Retry) {
  const closeSheet = useCloseDialog();
  const goBack = useGoBack();
  return (
    <StatusView icon="error" text="Too Many Request! Please Try Again Later">
      <Button label="Go Back" look={retry && 'outlined'} onPress={closeSheet ?? goBack} />
      <TryAgain retry={retry} />
    </StatusView>
  );
}
export const UnknownErrorView = ({ retry, message, children }: Retry & { message?: string; children?: ReactNode }) => (
  <StatusView picture="unknown" size={260} title={message ? undefined : 'Unknown Error!...'} text={message}>
    <TryAgain retry={retry} look={children ? 'outlined' : undefined} />
    {children}
  </StatusView>
);

/** Takes `retry` where there may be data later. */
export function EmptySlipView({ text, retry }: Retry & { text?: string }) {
  const t = useTexts();
  return (
    <StatusView picture="empty" size={180} title={text ?? t('no_data')}>
      {retry && <Button label={t('reload')} icon="reload" look="outlined" onPress={retry} />}
    </StatusView>
  );
}

const styles = StyleSheet.create({
  view: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.medium,
    padding: spacing.huge,
    minHeight: 200,
  },
  // shrinks on a small phone, so that the button stays in sight
  picture: { flexShrink: 1 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.medium,
    marginTop: spacing.small,
  },
});
