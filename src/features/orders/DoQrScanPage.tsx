import { read } from '@/core/api/record';
import { useTexts } from '@/core/i18n/texts';
import { pushPage } from '@/core/navigation/navigation';
import { scanCode } from '@/core/scanner/scanCode';
import { ScanPage } from '@/core/scanner/ScanPage';
import { showColoredSnackBar } from '@/core/ui/dialogs/snackBar';
import { PrintedCode } from './records';

async function openScanned() {
  const text = await scanCode();
  if (!text) return;
  // `read` would take a JSON list for a record with empty fields
  const code = text.trimStart().startsWith('{') ? read(PrintedCode, text) : undefined;
  if (code) void pushPage('DoRequisitionListPage', code);
  // this message is not translated
  else showColoredSnackBar('Invalid Qrcode', 'danger');
}

/** Finds a delivery order by the code that is printed on it. */
export default function DoQrScanPage() {
  const t = useTexts();
  return <ScanPage title={t('do_qr')} text={t('do_qr_scan')} onPress={openScanned} />;
}
