import { leadsElsewhere } from '../api/path';
import type { Sender } from '../api/result';
import { settings } from '../settings';

/** What can be kept: its folder below "TovalinPDF", spelt as installed phones have it, and whose sign-in it belongs to. */
export const documentKinds = {
  book: { folder: 'General_Info', sender: 'customer' },
  agreement: { folder: 'Agreements', sender: 'agent' },
  borrowInvoice: { folder: 'borrow_invoice', sender: 'customer' },
  walletBorrowInvoice: { folder: 'borrow_invoice', sender: 'wallet' },
  invoice: { folder: 'tv_order_invoice', sender: 'customer' },
  terminalInvoice: { folder: 'terminal_invoice', sender: 'customer' },
  receipt: { folder: 'pay_invoice', sender: 'customer' },
  fineInvoice: { folder: 'fine_invoice', sender: 'customer' },
  cancellation: { folder: 'cancel_invoice', sender: 'customer' },
} as const satisfies Record<string, { folder: string; sender: Sender }>;

export type DocumentKind = keyof typeof documentKinds;

/** Milliseconds without progress after which a download ends. */
export const PATIENCE = 30_000;

/** Only documents that come over https, and those of our own site: in development that is the local service. */
export const mayDownload = (address: string) =>
  address.startsWith('https://') || address.startsWith(`${settings.webUrl}/`);

/** The last piece of the address, as a name for the file; nothing when it could lead out of its folder. */
export function documentName(address: string): string | undefined {
  try {
    const name = decodeURIComponent(new URL(address).pathname.split('/').at(-1) ?? '');
    return leadsElsewhere(name) ? undefined : name;
  } catch {
    return undefined;
  }
}

/** "INV-1.pdf", then "INV-1 (2).pdf" */
export const numberedName = (name: string, number: number) =>
  number === 1 ? name : name.replace(/(\.[^.]*)?$/, ` (${number})$1`);
