import { StyleSheet, View } from 'react-native';

import type { BankAccount } from '@/core/api/sharedRecords';
import { orDash } from '@/core/text';
import { CopyButton } from '@/core/ui/CopyButton';
import { Picture } from '@/core/ui/pictures/Picture';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { radius, spacing, useColors } from '@/core/ui/theme';

/** The accounts that customers pay a seller into. Their numbers can be copied. */
export function BankAccounts({ accounts }: { accounts: BankAccount[] }) {
  const { brand } = useColors();
  return accounts.map(
    ({ bank_name: bank, bank_logo: logo, bank_account_name: holder, bank_account_number: number }, index) => (
      <SharedCard key={index} flush style={styles.account}>
        <Picture address={logo} style={[styles.logo, { borderColor: brand }]} />
        <View style={styles.lines}>
          <Text kind="strong">{orDash(bank)}</Text>
          <Text kind="value">{orDash(holder)}</Text>
          <Text kind="value" selectable>
            {orDash(number)}
          </Text>
        </View>
        <CopyButton text={number} />
      </SharedCard>
    ),
  );
}

const styles = StyleSheet.create({
  account: { marginBottom: spacing.medium, flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  logo: { width: 50, height: 50, borderWidth: 1, borderRadius: radius.button },
  lines: { flex: 1 },
});
