import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';

import { customer } from '@/core/api/client';
import type { PlainAnswer } from '@/core/api/record';
import type { Outcome } from '@/core/api/result';
import type { PickedFile } from '@/core/device/files';
import { translate, useTexts } from '@/core/i18n/texts';
import { isOpen, pushPage } from '@/core/navigation/navigation';
import { usePageKey } from '@/core/navigation/usePageKey';
import { PagedList } from '@/core/page/PagedList';
import { usePagedList } from '@/core/page/usePagedList';
import { useSettled } from '@/core/page/useSettled';
import { useSubmit } from '@/core/page/useSubmit';
import { rememberPerson } from '@/core/session/session';
import { isBlank, orDash } from '@/core/text';
import { Button } from '@/core/ui/Button';
import { errorText, showErrorSnackBar, showFloatingSnackBar } from '@/core/ui/dialogs/snackBar';
import { EmptySlipView } from '@/core/ui/loading/statusViews';
import { choosePhoto } from '@/core/ui/photos';
import { Picture } from '@/core/ui/pictures/Picture';
import { showPicture } from '@/core/ui/pictures/showPicture';
import { SharedCard } from '@/core/ui/SharedCard';
import { Text } from '@/core/ui/Text';
import { spacing } from '@/core/ui/theme';
import { isClosed, paySlipAddress, type TabProps } from './orderKinds';
import { PaySlipPage, type PaySlip } from './records';

/** What the customer has sent to show that an order is paid, and the way to send more. */
export function PaySlipTab(props: TabProps) {
  const t = useTexts();
  return isClosed(props.order) ? <EmptySlipView text={t('no_upload_payslip')} /> : <PaySlips {...props} />;
}

/** How many slips of each order have been sent since the app began, whether or not an answer came. */
const useSent = create<Record<string, number>>(() => ({}));

/** Runs whenever one has been sent for this order: it may have been from a page that is closed by now. */
function useWhenSent(order: string, run: () => void) {
  const count = useSent((sent) => sent[order]);
  const known = useRef(count);
  const tell = useEffectEvent(run);
  useEffect(() => {
    if (known.current === count) return;
    known.current = count;
    tell();
  }, [count]);
}

/** How it ended, for a customer who has gone on meanwhile. */
function endOf(outcome: Outcome<PlainAnswer>): string {
  if (outcome.state === 'data') return outcome.data.message || translate('success');
  if (outcome.state === 'refused') return outcome.message || translate('something_wrong');
  if (outcome.outcomeUnknown) return translate('payslip_unsure');
  return Object.values(outcome.fields)[0]?.[0] ?? errorText(outcome.error);
}

function PaySlips({ kind, order: { order_number: orderNumber, bank_accounts: accounts } }: TabProps) {
  const t = useTexts();
  const page = usePageKey();
  const address = paySlipAddress(kind, orderNumber);
  const slips = usePagedList(customer, address, PaySlipPage, { id: (slip) => slip.pay_slip_number });
  const [picture, setPicture] = useState<PickedFile>();
  const subject = { about: ['pay slip', orderNumber] };
  useSettled(subject, slips.askedAt);
  useWhenSent(orderNumber, () => void slips.refresh({ quietly: true }));
  // one that was sent without an answer is known by the list: a slip that was not there before
  const [unsure, setUnsure] = useState<{ picture: PickedFile; before: PaySlip[] }>();
  const hasArrived = unsure && slips.items.length > unsure.before.length;
  if (hasArrived) {
    setUnsure(undefined);
    if (picture === unsure.picture) setPicture(undefined);
  }

  const choose = async () => {
    const chosen = await choosePhoto({ from: 'gallery' });
    if (chosen) setPicture(chosen);
  };
  const upload = async (slip: PickedFile) => {
    const isSamePerson = rememberPerson('customer');
    // the service takes every picture under this type
    const outcome = await customer.post(address, { pay_slip: { ...slip, type: 'application/octet-stream' } });
    const isUnsure = outcome.state === 'error' && outcome.outcomeUnknown;
    if (isUnsure) setUnsure({ picture: slip, before: slips.items });
    if (isUnsure || outcome.state === 'data')
      useSent.setState((sent) => ({ [orderNumber]: (sent[orderNumber] ?? 0) + 1 }));
    // a large picture takes a while, and the customer may have gone on
    if (!isOpen(page) && isSamePerson())
      showFloatingSnackBar(endOf(outcome), outcome.state === 'data' ? 'success' : 'danger', 5);
    return outcome;
  };
  const send = () => {
    if (picture) return upload(picture);
    showErrorSnackBar('Please select image from gallery.');
  };
  const { busy, submit } = useSubmit({
    onSuccess: ({ message }) => {
      // another one may have been chosen meanwhile
      setPicture((now) => (now === picture ? undefined : now));
      showFloatingSnackBar(message || t('success'));
    },
    once: {
      ...subject,
      what: `${t('order_single')} #${orderNumber}`,
      whereToLook: () => void slips.refresh(),
    },
    blocking: false,
  });

  const form = (
    <View style={styles.form}>
      <Text kind="brandTitle" accessibilityRole="header">
        {t('payslip_s')}
      </Text>
      <View style={styles.row}>
        <Button
          label={t(picture ? 'file_choose' : 'choose_file')}
          icon={picture ? 'check' : 'photos'}
          look="outlined"
          onPress={choose}
          style={styles.grow}
        />
        <Button label={t('upload')} busy={busy} onPress={() => submit(send)} />
      </View>
      <Button
        label={t('bank_account')}
        icon="bank"
        look="plain"
        onPress={() => pushPage('SellerBankInfoList', { accounts })}
      />
    </View>
  );
  return (
    <PagedList
      list={slips}
      // a slip can be sent though the list does not come
      header={form}
      renderItem={(slip) => <SlipCard slip={slip} />}
      emptyView={<EmptySlipView text={t('no_ps')} />}
    />
  );
}

function SlipCard({ slip: { pay_slip_number: number, pay_slip: picture, created_at: date } }: { slip: PaySlip }) {
  return (
    <SharedCard
      onPress={isBlank(picture) ? undefined : () => showPicture(picture, { isPrivate: true })}
      style={styles.slip}
    >
      <View style={styles.grow}>
        <Text kind="strong">{isBlank(number) ? '-' : `#${number}`}</Text>
        <Text kind="note">{orDash(date)}</Text>
      </View>
      <Picture address={picture} isPrivate fit="contain" style={styles.picture} />
    </SharedCard>
  );
}

const styles = StyleSheet.create({
  form: { padding: spacing.large, paddingBottom: spacing.small, gap: spacing.small },
  row: { flexDirection: 'row', gap: spacing.medium },
  grow: { flex: 1 },
  slip: { flexDirection: 'row', alignItems: 'center', gap: spacing.medium, marginHorizontal: spacing.large },
  picture: { width: 80, height: 72 },
});
