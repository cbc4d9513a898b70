import { create } from 'zustand';

import { pageOnTop, type PageKey } from '../../navigation/navigation';
import { usePageKey } from '../../navigation/usePageKey';

type Picking = { page: PageKey | undefined };
/** What users pick, and for which page. A phone closes its picker first, and then takes a while to hand a film over. */
const usePicking = create<{ running: Picking[] }>(() => ({ running: [] }));

/** No form of this page goes without what is being picked for it. Call what it returns when that is there. */
export function expectFiles() {
  const picking: Picking = { page: pageOnTop() };
  usePicking.setState(({ running }) => ({ running: [...running, picking] }));
  return () => usePicking.setState(({ running }) => ({ running: running.filter((one) => one !== picking) }));
}

/** Whether files are on their way to this page. */
export function useFilesComing() {
  const page = usePageKey();
  return usePicking(({ running }) => page !== '' && running.some((picking) => picking.page === page));
}
