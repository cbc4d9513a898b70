import { fetched } from '@/core/lazyPart';

/** The seller's description. Its HTML parser is larger than the rest of the page, so it is loaded on its own. */
export const Description = fetched<{ html: string }>(async () => (await import('./SellerHtml')).default, null);
