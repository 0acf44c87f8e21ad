/*
 * Splits a flat array into rows and draws each row as flex cells, leaving the content of a cell to
 * `renderItem`. It draws all items at once and doesn't scroll by itself.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, useStyles } from '@/design-system/theme';
import { useNewerLook } from '../theme/usePalette';

export interface KovGridContainerProps extends Box {
  data: any[];
  /**
   * Has to be a whole number of at least 1, because the number of rows is the length of the data
   * divided by it.
   */
  numColumns: number;
  renderItem(cell: { item: any; index: number }): ReactNode;
  keyExtractor?(item: any, index: number): string;
  is35Style?: boolean;
}

const KovGridContainerStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row' },
  spaced: { gap: tokens.SizeSpaceSemiregular },
  cell: { flex: 1 },
}));

/** A grid with cells of equal width, even in an incomplete last row. In the newer look there is space between them. */
export function KovGridContainer(props: KovGridContainerProps) {
  const { data, numColumns, renderItem, keyExtractor, style } = props;
  const styles = useStyles(KovGridContainerStyles);
  const newerLook = useNewerLook(props.is35Style);
  const columns = Array.from({ length: numColumns }, (_, column) => column);
  // Holds the index of the first item in each row. With 5 items and 3 columns, 5 / 3 rounds up to
  // 2 rows, which gives [0, 3]. Empty data gives no rows.
  const rows = Array.from({ length: Math.ceil(data.length / numColumns) }, (_, row) => row * numColumns);
  return (
    <View {...a11y(props)} style={[newerLook && styles.spaced, style]}>
      {rows.map((first) => (
        <View key={first} style={[styles.row, newerLook && styles.spaced]}>
          {columns.map((column) => {
            // In the example above, the second row covers the indexes 3, 4 and 5. Index 5 is past
            // the end, so that cell stays empty but is still drawn. Without it, the two remaining
            // cells would share the whole width.
            const index = first + column;
            const isEmpty = index >= data.length;
            return (
              <View key={isEmpty ? column : (keyExtractor?.(data[index], index) ?? column)} style={styles.cell}>
                {!isEmpty && renderItem({ item: data[index], index })}
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}
