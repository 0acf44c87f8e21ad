import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '@/design-system/components/screen/RefreshControl';

/** For the `refreshControl` of a list or scroll view: pulling it down fetches the content again. */
export function KovRefreshControl(
  props: Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'tintColor' | 'title' | 'titleColor'>,
) {
  return <RefreshControl {...props} />;
}
