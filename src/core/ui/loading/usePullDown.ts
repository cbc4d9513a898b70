import { useState } from 'react';

import type { Reload } from '../../api/useResult';
import { showErrorSnackBar, showErrorStateMessage } from '../dialogs/snackBar';

/** What a list does when it is pulled down: its rows stay until the new ones are there, and the user is told when none come. */
export function usePullDown(reload: Reload) {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    const failure = await reload({ quietly: true });
    setRefreshing(false);
    if (failure?.state === 'refused') showErrorSnackBar(failure.message);
    else if (failure) showErrorStateMessage(failure.error);
  };
  return { refreshing, onRefresh };
}
