import { createHash } from 'node:crypto';

/** The part of expo-crypto that the app uses. */
export { randomUUID } from 'node:crypto';
export const CryptoDigestAlgorithm = { SHA256: 'sha256' };
export const digestStringAsync = async (algorithm: string, text: string) =>
  createHash(algorithm).update(text).digest('hex');
