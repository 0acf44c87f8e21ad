import { memo, type ReactElement, type Ref } from 'react';
import { SectionList as PlatformList, type SectionListProps } from 'react-native';
import { closeSearchKeyboard } from '../search/keyboard';
import { Item } from './Item';

/**
 * React Native's list, but without redrawing its rows while the customer scrolls. While the keyboard is open, the first tap already
 * presses a row.
 */
export const SectionList = memo(function SectionList(props: SectionListProps<any, any>) {
  return (
    <PlatformList
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={closeSearchKeyboard}
      {...props}
      renderItem={(row) => <Item {...row} list={props} />}
    />
  );
}) as <T, S>(props: SectionListProps<T, S> & { ref?: Ref<PlatformList<T, S>> }) => ReactElement;
