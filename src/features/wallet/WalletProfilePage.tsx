import { StyleSheet, View } from 'react-native';

import { useTexts, type TextKey } from '@/core/i18n/texts';
import { ApiStateView } from '@/core/page/ApiStateView';
import { Page } from '@/core/page/Page';
import { useProfile } from '@/core/page/useProfile';
import { isBlank } from '@/core/text';
import { InfoRow } from '@/core/ui/InfoRow';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';
import { SharedCard } from '@/core/ui/SharedCard';
import { spacing } from '@/core/ui/theme';
import { leaveWallet } from './leaveWallet';
import { LogoutButton } from './LogoutButton';

const rows = [
  ['phone', 'phone'],
  ['nrc', 'nrc_no'],
  ['email', 'email'],
  ['city', 'city'],
  ['address', 'address'],
] as const satisfies [TextKey, string][];

/** The profile of the wallet's holder. */
export default function WalletProfilePage() {
  const t = useTexts();
  const { result, reload } = useProfile('wallet');
  return (
    <Page title={t('profile')} event="WalletProfilePage">
      <ApiStateView result={result} retry={reload}>
        {(profile) => (
          <>
            <SharedCard flush>
              <View style={styles.picture}>
                <UserAvatar address={profile.profile} size={70} />
              </View>
              {rows
                .filter(([, field]) => !isBlank(profile[field]))
                .map(([label, field]) => (
                  <InfoRow key={field} label={t(label)} value={profile[field]} />
                ))}
            </SharedCard>
            <LogoutButton onPress={leaveWallet} style={styles.leave} />
          </>
        )}
      </ApiStateView>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', marginBottom: spacing.small },
  leave: { marginTop: spacing.large },
});
