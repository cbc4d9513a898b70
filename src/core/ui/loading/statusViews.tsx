import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Failed, Refused, ResultState, Sender } from '../../api/result';
import { useTexts } from '../../i18n/texts';
import { goBack, goHome, pushPage } from '../../navigation/navigation';
import { missingSignIn, openLogin } from '../../session/login';
import { isSignedIn } from '../../session/session';
import { Button } from '../Button';
import { useClosing } from '../dialogs/overlay';
import { Icon } from '../Icon';
import { Text } from '../Text';
import { spacing } from '../theme';
import { LoadingIndicator } from './LoadingIndicator';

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

type Retry = { retry?: () => void };
// these few texts are English in every language
const TryAgain = ({ retry }: Retry) => retry && <Button label="Try Again" onPress={retry} />;

export const NoConnectionView = ({ retry }: Retry) => (
  <StatusView picture="no_connection" title="No Connection" text="Check your internet connection and try again....">
    <TryAgain retry={retry} />
  </StatusView>
);
const TimeoutErrorView = ({ retry }: Retry) => (
  <StatusView icon="error" text="The connection has timeout....">
    <TryAgain retry={retry} />
  </StatusView>
);
/** With `retry`, for what may be found later. */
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
function TooManyRequestsView({ retry }: Retry) {
  const closeSheet = useClosing();
  return (
    <StatusView icon="error" text="Too Many Request! Please Try Again Later">
      <Button label="Go Back" look={retry && 'outlined'} onPress={closeSheet ?? goBack} />
      <TryAgain retry={retry} />
    </StatusView>
  );
}
export const UnknownErrorView = ({ retry, message, children }: Retry & { message?: string; children?: ReactNode }) => (
  <StatusView picture="unknown" size={260} title={message ? undefined : 'Unknown Error!...'} text={message}>
    {children}
    <TryAgain retry={retry} />
  </StatusView>
);

/** The sign-in has expired or was never there: a retry would not help. */
function NeedLoginView({ sender, message, retry }: Retry & { sender: Sender; message?: string }) {
  const t = useTexts();
  const logIn = async () => {
    await openLogin(sender);
    if (isSignedIn(sender)) retry?.();
  };
  return (
    <StatusView icon="login" title={message || t(missingSignIn(sender))}>
      <Button label={t('login')} onPress={logIn} />
    </StatusView>
  );
}

/** The service has said no. Where a request can open the door, it is offered. */
export function AccessDeniedPage({ refused: { message, target }, retry }: Retry & { refused: Refused }) {
  const closeSheet = useClosing();
  const leave = () => {
    closeSheet?.();
    goHome();
  };
  if (target !== 'send-request')
    return (
      <UnknownErrorView message={message} retry={retry}>
        {target === 'profile' && <Button label="Profile" look="outlined" onPress={() => pushPage('ProfilePage')} />}
      </UnknownErrorView>
    );
  return (
    <StatusView picture="denied" text={message}>
      <Button label="BACK TO HOME" look="outlined" onPress={leave} />
      <Button label="SEND REQUEST" onPress={() => pushPage('ContactRequestForm')} />
    </StatusView>
  );
}

/** With `retry`, for what may be there later. */
export function EmptySlipView({ text, retry }: Retry & { text?: string }) {
  const t = useTexts();
  return (
    <StatusView picture="empty" size={180} title={text ?? t('no_data')}>
      {retry && <Button label={t('reload')} icon="reload" look="outlined" onPress={retry} />}
    </StatusView>
  );
}

type ErrorProps = Retry & {
  failed: Failed;
  /** Offers the retry whatever has gone wrong: what is not found now may be there later. */
  alwaysRetries?: boolean;
};

export function ErrorStateView({ failed: { error, sender, message, fields }, retry, alwaysRetries }: ErrorProps) {
  switch (error) {
    case 'no_internet':
      return <NoConnectionView retry={retry} />;
    case 'connection_timeout':
      return <TimeoutErrorView retry={retry} />;
    case 'not_found':
      return <NotFoundView retry={alwaysRetries ? retry : undefined} />;
    case 'server_error':
      return <ServerErrorView retry={retry} />;
    case 'too_many_request':
      return <TooManyRequestsView retry={alwaysRetries ? retry : undefined} />;
    case 'no_login':
      return <NeedLoginView sender={sender} message={message} retry={retry} />;
    // a load that is refused for what it asks for says why
    default:
      return <UnknownErrorView message={Object.values(fields)[0]?.[0]} retry={retry} />;
  }
}

type ApiStateViewProps<T> = Retry & {
  result: ResultState<T>;
  /** See `ErrorStateView`. */
  alwaysRetries?: boolean;
  loadingView?: ReactNode;
  /** Shown when the service refuses; else its message is. */
  refusedView?: (refused: Refused) => ReactNode;
  children: (data: T) => ReactNode;
};

/** Shows where a load stands, and its content once it is there. */
export function ApiStateView<T>({
  result,
  retry,
  alwaysRetries,
  loadingView,
  refusedView,
  children,
}: ApiStateViewProps<T>) {
  switch (result.state) {
    case 'loading':
      return (
        loadingView ?? (
          <View style={styles.view}>
            <LoadingIndicator />
          </View>
        )
      );
    case 'data':
      return children(result.data);
    case 'refused':
      return refusedView?.(result) ?? <AccessDeniedPage refused={result} retry={retry} />;
    case 'error':
      return <ErrorStateView failed={result} retry={retry} alwaysRetries={alwaysRetries} />;
  }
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
  // makes room on a small phone, so that the button is always in sight
  picture: { flexShrink: 1 },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: spacing.medium,
    marginTop: spacing.small,
  },
});
