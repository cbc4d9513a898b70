import { pushPage } from '../navigation/navigation';
import { showColoredSnackBar } from '../ui/dialogs/snackBar';

/** What the scanner has read, or why it has read nothing. */
export type Scan = { text: string } | { failure: 'refused' | 'unreadable' };

// these messages are not translated
const said = { refused: 'Camera permission denied', unreadable: 'Invalid QR Code' };

/** Opens the scanner and resolves to the text of the code. If scanning fails, it shows why and resolves to nothing. */
export async function scanCode(): Promise<string | undefined> {
  const scan = await pushPage('QrScannerPage');
  if (!scan) return undefined;
  if ('text' in scan) return scan.text;
  showColoredSnackBar(said[scan.failure], 'danger');
  return undefined;
}
