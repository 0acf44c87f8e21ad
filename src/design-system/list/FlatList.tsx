import { memo, type ReactElement, type Ref } from 'react';
import { type FlatListProps, FlatList as PlatformList } from 'react-native';
import { closeSearchKeyboard } from '../search/keyboard';
import { Item } from './Item';

/**
 * React Native's list, but without redrawing its rows while the customer scrolls. While the keyboard is open, the first tap already
 * presses a row.
 */
export const FlatList = memo(function FlatList(props: FlatListProps<any>) {
  return (
    <PlatformList
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={closeSearchKeyboard}
      {...props}
      renderItem={(row) => <Item {...row} list={props} />}
    />
  );
}) as <T>(props: FlatListProps<T> & { ref?: Ref<PlatformList<T>> }) => ReactElement;
