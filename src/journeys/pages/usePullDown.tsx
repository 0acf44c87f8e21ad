import { useState } from 'react';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';

/** Returns the `refreshControl` for a scroll view or list. It only spins after the customer has pulled, not for other reloads. */
export function usePullDown(onRefresh?: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  if (!onRefresh) return undefined;
  const refresh = () => {
    setRefreshing(true);
    void onRefresh().finally(() => setRefreshing(false));
  };
  return <RefreshControl refreshing={isRefreshing} onRefresh={refresh} title="Carregando..." />;
}
