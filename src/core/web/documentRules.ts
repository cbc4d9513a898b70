import { leadsElsewhere } from '../api/path';
import { settings } from '../settings';
import { strictAddress } from '../text';

/** Allows documents over https, and those of our own site, which has no https in development. */
export const mayDownload = (address: string) =>
  address.startsWith('https://') || address.startsWith(`${settings.webUrl}/`);

/** A file name from the last part of the address; nothing if that name could lead to another folder. */
export function documentName(address: string): string | undefined {
  try {
    const name = decodeURIComponent(new URL(strictAddress(address)).pathname.split('/').at(-1) ?? '');
    return leadsElsewhere(name) ? undefined : name;
  } catch {
    return undefined;
  }
}

/** The file name for a saved or shared document. Phones allow 255 bytes, and a Myanmar letter takes three. */
export const nameToKeep = (address: string) =>
  (documentName(address) ?? 'Tovalin.pdf').replace(/^(.{65}).+(.{10})$/u, '$1…$2');
