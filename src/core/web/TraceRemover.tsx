import { fetched } from '../lazyPart';
import { useIsClearing } from './webTraces';

const ClearingView = fetched(async () => (await import('./ClearingView')).default, null);

/** Only a web view reaches what web pages have stored. The root draws this once. */
export const TraceRemover = () => useIsClearing() && <ClearingView />;
