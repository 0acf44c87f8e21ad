/*
 * Translates a list of items into numbered rows and leaves the scrolling to ListFrame, which knows
 * only rows. Going in, row r starts at item r * numColumns; coming back, an item's index is
 * divided by numColumns and rounded down.
 */
import { Fragment, memo, type Ref, useCallback } from 'react';
import { type FlatListProps, View } from 'react-native';
import { drawPart } from './drawPart';
import { ListFrame } from './ListFrame';

interface Props extends FlatListProps<any> {
  ref?: Ref<any>;
}

/**
 * With `??`, an id of 0 still counts. The index is the last resort, as such keys change owner when
 * items move.
 */
const keyOfItem = (item: any, index: number) => String(item?.key ?? item?.id ?? index);

/** Replaces React Native's list in browsers, where that one is too slow for long lists. */
export const FlatList = memo(function FlatList(props: Props) {
  const {
    data,
    renderItem,
    keyExtractor = keyOfItem,
    numColumns = 1,
    columnWrapperStyle,
    ItemSeparatorComponent,
    ...frame
  } = props;
  const items = data ?? [];
  // Rounded up for an incomplete last row: 7 items in 3 columns make 3 rows, and the last one
  // draws min(3, 7 - 6) = 1 item.
  const count = Math.ceil(items.length / numColumns);

  // Depends on all props, so the function changes identity when the list renders with new ones,
  // and stays the same while memo skips the render.
  const drawRow = useCallback(
    (row: number) => {
      const draw = (index: number) => renderItem?.({ item: items[index], index } as any);
      const first = row * numColumns;
      return (
        <>
          {numColumns === 1 ? (
            draw(row)
          ) : (
            <View style={[{ flexDirection: 'row' }, columnWrapperStyle]}>
              {Array.from({ length: Math.min(numColumns, items.length - first) }, (_, column) => (
                <Fragment key={column}>{draw(first + column)}</Fragment>
              ))}
            </View>
          )}
          {row < count - 1 && drawPart(ItemSeparatorComponent)}
        </>
      );
    },
    [props],
  );

  // A row takes the key of its first item.
  return (
    <ListFrame
      {...frame}
      count={count}
      drawRow={drawRow}
      keyOf={(row) => keyExtractor(items[row * numColumns], row * numColumns)}
      methods={(scrollTo) => ({
        // With 3 columns, index 7 leads to row 2.
        scrollToIndex: ({ index, ...how }: any) => scrollTo({ ...how, row: Math.floor(index / numColumns) }),
        // Finds the item by identity, so an equal copy doesn't match. Array.from is needed because
        // `data` may be merely array-like.
        scrollToItem: ({ item, ...how }: any) =>
          scrollTo({ ...how, row: Math.floor(Array.from(items).indexOf(item) / numColumns) }),
      })}
    />
  );
});
