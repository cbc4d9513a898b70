import { create } from 'zustand';

import { pageOnTop, type PageKey } from '../../navigation/navigation';
import { usePageKey } from '../../navigation/usePageKey';

/** The page whose user picks files. A phone closes its picker first, and then takes a while to hand a film over. */
const usePicking = create<{ page?: PageKey }>(() => ({}));

/** No form of this page goes without what is being picked for it. Call what it returns when that is there. */
export function expectFiles() {
  const page = pageOnTop();
  usePicking.setState({ page });
  return () => usePicking.setState((now) => (now.page === page ? { page: undefined } : now));
}

/** Whether files are on their way to this page. */
export function useFilesComing() {
  const page = usePageKey();
  return usePicking((now) => page !== '' && now.page === page);
}
