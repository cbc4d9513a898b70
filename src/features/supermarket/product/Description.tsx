import { fetched } from '@/core/lazyPart';

/** What the seller says of a product. Reading HTML takes more code than the rest of the page, which does not wait for it. */
export const Description = fetched<{ html: string }>(async () => (await import('./SellerHtml')).default, null);
