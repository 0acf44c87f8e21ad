import { useState } from 'react';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';

/** The `refreshControl` of what scrolls. It turns only while the customer's own pull is being answered. */
export function usePullDown(onRefresh?: () => Promise<unknown>) {
  const [isRefreshing, setRefreshing] = useState(false);
  if (!onRefresh) return undefined;
  const refresh = () => {
    setRefreshing(true);
    void onRefresh().finally(() => setRefreshing(false));
  };
  return <RefreshControl refreshing={isRefreshing} onRefresh={refresh} title="Carregando..." />;
}
