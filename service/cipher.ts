import { createCipheriv, createDecipheriv } from 'node:crypto';

import { readSettings } from '../app.config';

const { cipherKey, cipherVector } = readSettings(process.env);

/** Enciphers a text as the app does, such as the content of a wallet's QR code. */
export function encipher(text: string): string {
  const cipher = createCipheriv('aes-256-cbc', cipherKey, cipherVector);
  return cipher.update(text, 'utf8', 'base64') + cipher.final('base64');
}

export function decipher(base64: string): string {
  const cipher = createDecipheriv('aes-256-cbc', cipherKey, cipherVector);
  return cipher.update(base64, 'base64', 'utf8') + cipher.final('utf8');
}
