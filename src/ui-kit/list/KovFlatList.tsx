import type { FlatListProps, FlatList as PlatformList } from 'react-native';
import { FlatList } from '@/design-system/list';
import { type Held, useElementRef } from '../held';

/** For long lists: only the rows near the screen are drawn. */
export function KovFlatList<T = any>({ onRef, ref, ...props }: FlatListProps<T> & Held<PlatformList<T>>) {
  return <FlatList ref={useElementRef({ onRef, ref })} {...props} />;
}
