import { DocumentButton } from './DocumentButton';
import type { DocumentKind } from './documents';
import { useDocument } from './useDocument';

/** Keeps the document at an address on this phone. */
export const DownloadButton = ({ kind, address }: { kind: DocumentKind; address: string }) => (
  <DocumentButton document={useDocument(kind, address)} />
);
