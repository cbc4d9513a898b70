import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { ScanPage } from '@/core/scanner/ScanPage';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { isOf, scanReceiver } from './receiverCode';
import type { Transfer, TransferName } from './transfers';

type Receivers = Record<Transfer['to'], TransferName>;

async function payScanned(transfers: Receivers) {
  const code = await scanReceiver();
  if (!code) return;
  const whose = code !== 'unreadable' && isOf(code);
  if (whose) void pushPage('QrTransferPage', { name: transfers[whose], receiver: code });
  // English in every language
  else showColoredSnackBar('Invalid QR Code', 'danger');
}

/** Pays whoever shows a code, from one of the balances. */
export default function QrScanPage({ event, transfers }: { event: string; transfers: Receivers }) {
  const t = useTexts();
  return <ScanPage title={t('scan_pay')} text={t('scan_pay_qr')} event={event} onPress={() => payScanned(transfers)} />;
}
