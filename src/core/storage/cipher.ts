import { cbc } from '@noble/ciphers/aes.js';

import { settings } from '../settings';

// Key and vector are shared with the service: it makes and reads QR codes with them.
const bytes = (text: string) => new TextEncoder().encode(text);
const cipher = () => cbc(bytes(settings.cipherKey), bytes(settings.cipherVector));

/** Enciphers a text as the service expects it: in QR codes and in the "encrypt" field of transfers. */
export function encryptQrPayload(text: string): string {
  const enciphered = cipher().encrypt(bytes(text));
  let binary = '';
  for (const byte of enciphered) binary += String.fromCharCode(byte);
  return btoa(binary);
}

/** The text behind an enciphered one; nothing when it was not enciphered with our key. */
export function decryptQrPayload(base64: string): string | undefined {
  try {
    const binary = atob(base64);
    return new TextDecoder().decode(cipher().decrypt(Uint8Array.from(binary, (letter) => letter.charCodeAt(0))));
  } catch {
    return undefined;
  }
}
