import { leadsElsewhere } from '../api/path';
import { settings } from '../settings';
import { strictAddress } from '../text';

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

/** What the document is called where it is saved or shared: phones take 255 bytes, and a Myanmar letter has three. */
export const nameToKeep = (address: string) =>
  (documentName(address) ?? 'Tovalin.pdf').replace(/^(.{65}).+(.{10})$/u, '$1…$2');
