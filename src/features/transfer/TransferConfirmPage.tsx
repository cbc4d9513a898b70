import { StyleSheet, View } from 'react-native';

import { formatAmount } from '@/core/amount';
import { useTexts, type TextKey } from '@/core/i18n/texts';
import { replacePage } from '@/core/navigation/navigation';
import type { Close } from '@/core/navigation/pages';
import { usePageKey } from '@/core/navigation/usePageKey';
import { useProfile } from '@/core/session/useProfile';
import { isBlank } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { RequestButton } from '@/core/ui/forms/RequestButton';
import { InfoRow } from '@/core/ui/InfoRow';
import { ApiStateView } from '@/core/ui/loading/statusViews';
import { Page } from '@/core/ui/page/Page';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { Party } from './Party';
import { askForCode, transferOf, type Payment } from './payment';
import { useSignIn } from './road';
import { receiverTitle } from './transfers';

const figure = (value: string) => (isBlank(value) ? '-' : formatAmount(value));

type Props = { payment: Payment; close: Close };

/** What the service has understood of a payment, for the user to agree to. */
export default function TransferConfirmPage({ payment, close }: Props) {
  const t = useTexts();
  const page = usePageKey();
  useSignIn(payment.signIn);
  const transfer = transferOf(payment);
  const { check } = payment;
  const { quantity, reckoned, method, events } = transfer;
  const { result, reload } = useProfile(transfer.sender);
  const inKyat = (label: TextKey) => `${t(label)} (${t('kyat')})`;

  return (
    <Page title={t('confirm')} event={events.confirm}>
      <ApiStateView result={result} retry={reload}>
        {(payer) => (
          <View style={styles.content}>
            <Party title={t('from_account')} lines={[payer.name, payer.phone, payer.city]} />
            <Party
              title={receiverTitle(t, transfer)}
              lines={[check.to_account_name, check.to_account, check.to_account_city]}
            />
            <SharedCard flush>
              <View style={styles.amount}>
                <Text kind="label" style={styles.grow}>
                  {quantity === 'point' ? t('points') : inKyat('amount')}
                </Text>
                <Text kind="brandHeading">{figure(check[quantity])}</Text>
              </View>
              {reckoned && <InfoRow label={inKyat(reckoned)} value={figure(check[reckoned])} />}
              <InfoRow label={t('remark')} value={check.remark} />
              <InfoRow label={t(method.label)} value={t(method.value)} />
            </SharedCard>
            <View style={styles.buttons}>
              <Button label={t('cancel')} look="outlined" onPress={() => close()} style={styles.grow} />
              <RequestButton
                label={t('continue')}
                send={() => askForCode(payment)}
                onSuccess={({ data: sent }) => replacePage(page, 'TransferOtpPage', { payment, sent })}
                blocking
                style={styles.grow}
              />
            </View>
          </View>
        )}
      </ApiStateView>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.large },
  amount: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium },
  buttons: { flexDirection: 'row', gap: spacing.medium },
  grow: { flex: 1 },
});
