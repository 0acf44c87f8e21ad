import { useState } from 'react';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';
import { inLanguage } from '@/design-system/translations/language';

/**
 * Returns the `refreshControl` for a scroll view or list. It only spins after the customer has pulled, not for other reloads. On
 * the brand colour it needs a light `color`.
 */
export function usePullDown(onRefresh?: () => Promise<unknown>, color?: string) {
  const [isRefreshing, setRefreshing] = useState(false);
  if (!onRefresh) return undefined;
  const refresh = () => {
    setRefreshing(true);
    void onRefresh().finally(() => setRefreshing(false));
  };
  return (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={refresh}
      title={inLanguage('Carregando...', 'Loading...')}
      tintColor={color}
      titleColor={color}
    />
  );
}
