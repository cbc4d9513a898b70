import { StyleSheet, View } from 'react-native';

import { formatAmount } from '@/core/amount';
import { countPoints, useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import type { WalletCustomerProfile } from '@/core/session/records';
import { isBlank, known } from '@/core/text';
import { Moving } from '@/core/ui/animation';
import { Button } from '@/core/ui/Button';
import { UserAvatar } from '@/core/ui/pictures/UserAvatar';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { openChecked } from './openChecked';
import { WalletPanel } from './WalletPanel';

const amount = (sent: string) => (isBlank(sent) ? '0' : formatAmount(sent));

/** Whose wallet it is, and what lies in it. Without a profile it keeps the places of both. */
export function HolderCard({ profile }: { profile?: WalletCustomerProfile }) {
  const t = useTexts();
  const kyat = (sent: string) => `${amount(sent)} ${t('kyat')}`;
  const card = (
    <>
      <View style={styles.holder}>
        <UserAvatar address={profile?.profile} size={52} />
        <View style={styles.name}>
          <Text kind="title" color="onBrand" numberOfLines={2}>
            {known(profile?.company_name) || known(profile?.name)}
          </Text>
          <Text kind="value" color="onBrand">
            {known(profile?.phone)}
          </Text>
        </View>
        <Button
          label={t('user_lv_up')}
          look="outlined"
          color="onBrand"
          onPress={() => openChecked(() => pushPage('PaymentServiceUpgradePage'))}
          style={styles.level}
        />
      </View>
      <Holding label={t('your_acc_prepay')} amount={profile && kyat(profile.wallet_balance)} first />
      <View style={styles.others}>
        <Holding label={t('your_acc_point')} amount={profile && countPoints(t, amount(profile.point), 'point')} />
        <Holding label={t('your_acc_borrow')} amount={profile && kyat(profile.borrow_balance)} />
      </View>
    </>
  );
  return (
    <WalletPanel>
      {profile ? (
        card
      ) : (
        <Moving movement="glow" accessibilityRole="progressbar" accessibilityLabel="Loading">
          {card}
        </Moving>
      )}
    </WalletPanel>
  );
}

/** One balance; the first is the money that people look for. */
const Holding = ({ label, amount: held = '…', first }: { label: string; amount?: string; first?: boolean }) => (
  <View style={[styles.holding, first && styles.first]}>
    <Text kind="value" color="onBrand">
      {label}
    </Text>
    <Text kind={first ? 'heading' : 'title'} color="onBrand" style={first && styles.large}>
      {held}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  holder: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.medium },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  level: { paddingHorizontal: spacing.medium },
  holding: { flexGrow: 1, flexBasis: 130 },
  first: { flexBasis: 'auto', marginTop: spacing.large },
  large: { fontSize: 28, lineHeight: 42 },
  others: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.medium, marginTop: spacing.medium },
});
