import type { Sender } from '../api/result';
import { pushPage } from '../navigation/navigation';
import { documentName, mayDownload } from './documentRules';

/** Opens a link to a PDF in the app's own PDF view, since Android's web view shows none. False for other links. */
export function openPdf(address: string, person?: Sender): boolean {
  const name = documentName(address);
  if (!name?.toLowerCase().endsWith('.pdf') || !mayDownload(address)) return false;
  void pushPage('PdfFullScreenPage', { address, title: name, person });
  return true;
}
