import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';

/** Pull to refresh, for the `refreshControl` of a list or scroll view. */
export function KovRefreshControl(
  props: Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'tintColor' | 'title' | 'titleColor'>,
) {
  return <RefreshControl {...props} />;
}
