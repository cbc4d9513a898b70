import type { DocumentKind } from '../device/documents';
import { DocumentButton } from './DocumentButton';
import { useDocument } from './useDocument';

/** Keeps the document at an address on this phone. */
export const DownloadButton = ({ kind, address }: { kind: DocumentKind; address: string }) => (
  <DocumentButton document={useDocument(kind, address)} />
);
