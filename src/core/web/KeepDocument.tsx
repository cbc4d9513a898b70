import { DocumentButtons } from './DocumentButtons';
import type { DocumentSource } from './documents';
import { useDocument } from './useDocument';

/** Lets the user save the document at an address, and hand it to other apps. */
export const KeepDocument = (source: DocumentSource) => <Keeping key={source.address} {...source} />;

const Keeping = (source: DocumentSource) => <DocumentButtons document={useDocument(source)} />;
