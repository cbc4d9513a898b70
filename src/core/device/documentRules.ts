import { settings } from '../settings';

/** The folders below "TovalinPDF" by what is kept in them, spelt as installed phones have them. */
const folders = {
  book: 'General_Info',
  agreement: 'Agreements',
  borrowInvoice: 'borrow_invoice',
  invoice: 'tv_order_invoice',
  terminalInvoice: 'terminal_invoice',
  receipt: 'pay_invoice',
  fineInvoice: 'fine_invoice',
  cancellation: 'cancel_invoice',
} as const;

export type DocumentKind = keyof typeof folders;

/** Milliseconds without progress after which a download ends. */
export const PATIENCE = 30_000;

/** Only documents that come over https, and those of our own site: in development that is the local service. */
export const mayDownload = (address: string) =>
  address.startsWith('https://') || address.startsWith(`${settings.webUrl}/`);

/** The last piece of the address, as a name for the file; nothing when it could lead out of its folder. */
export function documentName(address: string): string | undefined {
  try {
    const name = decodeURIComponent(new URL(address).pathname.split('/').at(-1) ?? '');
    return /^\.{0,2}$|[/\\\u0000-\u001f\u007f]/.test(name) ? undefined : name;
  } catch {
    return undefined;
  }
}

/** Where a document lies, as the user is told. */
export const documentPlace = (kind: DocumentKind, name: string) => `/TovalinPDF/${folders[kind]}/${name}`;
