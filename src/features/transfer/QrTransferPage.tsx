import { useTexts } from '@/core/i18n/texts';
import { Page } from '@/core/page/Page';
import { ForPayer } from './ForPayer';
import type { ReceiverCode } from './receiverCode';
import { TransferForm } from './TransferForm';
import { transfers, type Transfer, type TransferName } from './transfers';

type Props = { name: TransferName; receiver: ReceiverCode };

/** The form of a payment to the owner of a scanned code. */
export default function QrTransferPage({ name, receiver }: Props) {
  const t = useTexts();
  const { sender, scanned }: Transfer = transfers[name];
  return (
    <Page title={t('scan_pay')} event={scanned?.event}>
      <ForPayer as={sender}>{(payer) => <TransferForm name={name} payer={payer} receiver={receiver} />}</ForPayer>
    </Page>
  );
}
