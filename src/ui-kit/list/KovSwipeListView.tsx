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
  /** In the place of `data`: a list in sections. */
  sections?: any[];
  useFlatList?: boolean;
  keyExtractor?(item: any, index: number): string;
  /** Gets the rows that are drawn too, by their keys, to close one of them. */
  renderItem(row: Row, rows: Record<string, SwipeRowHandle>): ReactElement;
  /** What the row uncovers. */
  renderHiddenItem(row: Row, rows: Record<string, SwipeRowHandle>): ReactElement;
  renderSeparator?(): ReactElement;
  /** How far a row slides to the left: less than 0. */
  rightOpenValue?: number;
  leftOpenValue?: number;
  /** For all rows, or asked for each. */
  disableLeftSwipe?: boolean | ((item: any) => boolean);
  disableRightSwipe?: boolean;
  closeOnRowPress?: boolean;
  enableEmptySections?: boolean;
  previewRowKey?: string;
  useNativeDriver?: boolean;
}

const keyOf = (item: any, index: number): string => String(item?.key ?? index);

/** A list whose rows slide aside and uncover what can be done with them. One row is open at a time. */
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
        right={props.disableRightSwipe ? 0 : (props.leftOpenValue ?? 0)}
        closeOnPress={props.closeOnRowPress ?? true}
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
