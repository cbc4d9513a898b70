import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { ScanPage } from '@/core/scanner/ScanPage';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { payers } from './payers';
import { whoseCode, scanReceiver } from './receiverCode';
import { transfers, type Transfer, type TransferName } from './transfers';

type Receivers = Record<Transfer['to'], TransferName>;

async function payScanned(receivers: Receivers) {
  const { sender } = transfers[receivers.customer];
  const code = await scanReceiver(sender);
  if (!code) return;
  const whose = code !== 'unreadable' && whoseCode(code, sender);
  if (whose) void pushPage('QrTransferPage', { name: receivers[whose], receiver: code });
  else showColoredSnackBar(payers[sender].unreadable.toPay, 'danger');
}

type Props = { event?: string; receivers: Receivers };

/** Scans a code, to pay its owner. */
export default function QrScanPage({ event, receivers }: Props) {
  const t = useTexts();
  return <ScanPage title={t('scan_pay')} text={t('scan_pay_qr')} event={event} onPress={() => payScanned(receivers)} />;
}
