import { leadsElsewhere } from '../api/path';
import type { Sender } from '../api/result';
import { settings } from '../settings';
import { strictAddress } from '../text';

type Kind = {
  /** Below "TovalinPDF", spelt as installed phones have it. */
  folder: string;
  /** Whose document it is. */
  person: Sender;
  /** A large one, which stays as it is: what has come once is not fetched again. */
  lasts?: true;
};

const kinds = {
  book: { folder: 'General_Info', person: 'customer', lasts: true },
  agreement: { folder: 'Agreements', person: 'agent' },
  borrowInvoice: { folder: 'borrow_invoice', person: 'customer' },
  invoice: { folder: 'tv_order_invoice', person: 'customer' },
  terminalInvoice: { folder: 'terminal_invoice', person: 'customer' },
  receipt: { folder: 'pay_invoice', person: 'customer' },
  fineInvoice: { folder: 'fine_invoice', person: 'customer' },
  cancellation: { folder: 'cancel_invoice', person: 'customer' },
} satisfies Record<string, Kind>;

export type DocumentKind = keyof typeof kinds;

/** What can be kept. */
export const documentKinds: Record<DocumentKind, Kind> = kinds;

/** Only documents that come over https, and those of our own site: in development that is the local service. */
export const mayDownload = (address: string) =>
  address.startsWith('https://') || address.startsWith(`${settings.webUrl}/`);

/** The last piece of the address, as a name for the file; nothing when it could lead out of its folder. */
export function documentName(address: string): string | undefined {
  try {
    const name = decodeURIComponent(new URL(strictAddress(address)).pathname.split('/').at(-1) ?? '');
    return leadsElsewhere(name) ? undefined : name;
  } catch {
    return undefined;
  }
}

/** "INV-1.pdf", then "INV-1 (2).pdf" */
export const numberedName = (name: string, number: number) =>
  number === 1 ? name : name.replace(/(\.[^.]*)?$/, ` (${number})$1`);
