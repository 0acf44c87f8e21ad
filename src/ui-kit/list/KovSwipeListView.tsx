import { type ReactElement, useRef } from 'react';
import type { Box } from '@/design-system/box';
import type { Held } from '../held';
import { KovFlatList } from './KovFlatList';
import { KovSectionList } from './KovSectionList';
import { SwipeRow, type SwipeRowHandle } from './SwipeRow';

interface Row {
  item: any;
  index: number;
}

export interface KovSwipeListViewProps extends Box, Held<any> {
  data?: any[];
  /** Use this instead of `data` for a list with sections. */
  sections?: any[];
  useFlatList?: boolean;
  keyExtractor?(item: any, index: number): string;
  /** Also receives the visible rows by key, in order to close one of them. */
  renderItem(row: Row, rows: Record<string, SwipeRowHandle>): ReactElement;
  /** What becomes visible when the row is swiped. */
  renderHiddenItem(row: Row, rows: Record<string, SwipeRowHandle>): ReactElement;
  renderSeparator?(): ReactElement;
  /** How far a row opens to the left, as a negative number. */
  rightOpenValue?: number;
  /** For all rows, or a function that decides for each row. */
  disableLeftSwipe?: boolean | ((item: any) => boolean);
  /** Older screens set it, but rows never open to the right. */
  disableRightSwipe?: boolean;
  closeOnRowPress?: boolean;
  enableEmptySections?: boolean;
  previewRowKey?: string;
  useNativeDriver?: boolean;
}

const keyOf = (item: any, index: number): string => String(item?.key ?? index);

/** A list whose rows can be swiped to show their actions. Only one row is open at a time. */
export function KovSwipeListView(props: KovSwipeListViewProps) {
  const { data = [], sections, keyExtractor = keyOf, renderItem, renderHiddenItem, renderSeparator, previewRowKey } = props;
  const { disableLeftSwipe } = props;
  const rows = useRef<Record<string, SwipeRowHandle>>({});
  const open = useRef<SwipeRowHandle>(undefined);

  function draw(row: Row) {
    const key = keyExtractor(row.item, row.index);
    const staysPut = typeof disableLeftSwipe === 'function' ? disableLeftSwipe(row.item) : disableLeftSwipe;
    return (
      <SwipeRow
        left={staysPut ? 0 : (props.rightOpenValue ?? 0)}
        closeOnPress={props.closeOnRowPress}
        preview={previewRowKey === key}
        onHandle={(handle) => {
          if (handle) rows.current[key] = handle;
          else delete rows.current[key];
        }}
        onOpen={(handle) => {
          if (open.current !== handle) open.current?.closeRow();
          open.current = handle;
        }}
        hidden={renderHiddenItem(row, rows.current)}
      >
        {renderItem(row, rows.current)}
      </SwipeRow>
    );
  }

  const list = {
    ref: props.ref,
    onRef: props.onRef,
    style: props.style,
    testID: props.testID,
    keyExtractor,
    ItemSeparatorComponent: renderSeparator,
    renderItem: draw,
  };
  return sections ? <KovSectionList {...list} sections={sections} /> : <KovFlatList {...list} data={data} />;
}
