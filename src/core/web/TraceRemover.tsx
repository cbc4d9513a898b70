import { fetched } from '../lazyPart';
import { useIsClearing } from './webTraces';

const ClearingView = fetched(async () => (await import('./ClearingView')).default, null);

/** Deletes what web pages have stored, which only a web view can do. The app's root renders it once. */
export const TraceRemover = () => useIsClearing() && <ClearingView />;
