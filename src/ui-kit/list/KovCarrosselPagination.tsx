/*
 * Draws one mark for each item of a carousel and colours the selected one differently. It keeps no
 * state, so the marks change only when the caller passes new props.
 */
import { View } from 'react-native';
import { usePalette } from '../theme/usePalette';

export interface PaginationStyle {
  /**
   * The type accepts any string, while editors still suggest "rectangle". Other values are drawn
   * as circles.
   */
  mode?: 'rectangle' | (string & {});
  selectedColor?: string;
  unselectedColor?: string;
}

interface Props extends PaginationStyle {
  itemsCount: number;
  selected: number;
  /** Shows a plus as the first mark, for adding something. */
  showAddSign?: boolean;
}

/** The dots below a carousel. */
export function KovCarrosselPagination({ itemsCount, selected, showAddSign, mode, selectedColor, unselectedColor }: Props) {
  const palette = usePalette();
  // The circle comes from a radius of half the side, 4 of 8. The bar has round ends for the same
  // reason, 2 of 4.
  const shape = mode === 'rectangle' ? { width: 20, height: 4, borderRadius: 2 } : { width: 8, height: 8, borderRadius: 4 };
  return (
    <View aria-hidden style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingTop: 12 }}>
      {Array.from({ length: itemsCount }, (_, index) => {
        const backgroundColor =
          index === selected ? (selectedColor ?? palette.brandPrimary) : (unselectedColor ?? palette.bodyColorInactive);
        // Only index 0 can become the plus, and it counts as one of the items: 5 items give a plus
        // and 4 ordinary marks. The plus also takes the selected colour when its index is current.
        if (index > 0 || !showAddSign) return <View key={index} style={[shape, { backgroundColor }]} />;
        return (
          <View key={index} style={{ width: 10, height: 10, alignItems: 'center', justifyContent: 'center' }}>
            <View style={{ position: 'absolute', width: 10, height: 2, backgroundColor }} />
            <View style={{ width: 2, height: 10, backgroundColor }} />
          </View>
        );
      })}
    </View>
  );
}
