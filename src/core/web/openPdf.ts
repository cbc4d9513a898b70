import type { Sender } from '../api/result';
import { pushPage } from '../navigation/navigation';
import { documentName, mayDownload } from './documentRules';

/** Opens the PDF view for a link of a web page that leads to a PDF, which not every web view can show. False for other links. */
export function openPdf(address: string, person?: Sender): boolean {
  const name = documentName(address);
  if (!name?.toLowerCase().endsWith('.pdf') || !mayDownload(address)) return false;
  void pushPage('PdfFullScreenPage', { address, title: name, person });
  return true;
}
