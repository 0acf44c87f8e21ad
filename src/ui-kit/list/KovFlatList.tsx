import { FlatList, type FlatListProps } from 'react-native';
import { type Held, useElementRef } from '../held';

/** A long list: only the rows near the screen are drawn. */
export function KovFlatList<T = any>({ onRef, ref, ...props }: FlatListProps<T> & Held<FlatList<T>>) {
  return <FlatList ref={useElementRef({ onRef, ref })} {...props} />;
}
