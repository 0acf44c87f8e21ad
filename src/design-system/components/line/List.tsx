import type { ReactElement, Ref } from 'react';
import { type FlatListProps, type FlatList as PlatformList, View } from 'react-native';
import { FlatList } from '../../list';
import { Divider, type DividerPropsType } from './Divider';

export interface ListPropsType<T = any> extends Omit<FlatListProps<T>, 'renderItem'> {
  renderItem(row: { item: T; index: number }): ReactElement | null;
  itemSpacing?: number;
  /** Draws a divider between the items. */
  dividerProps?: DividerPropsType;
  ref?: Ref<PlatformList<T>>;
}

/** For long lists: only the rows near the screen are drawn. */
export function List<T = any>({ itemSpacing, dividerProps, ...props }: ListPropsType<T>) {
  const separator = dividerProps ? <Divider {...dividerProps} /> : itemSpacing ? <View style={{ height: itemSpacing }} /> : null;
  return <FlatList<T> ItemSeparatorComponent={separator} {...props} />;
}
