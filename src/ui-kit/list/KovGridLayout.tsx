/*
 * Arranges tiles in columns inside a horizontal scroll view and passes shared settings to each
 * tile. The data fills a column from top to bottom before the next one starts. A tile's own props
 * can override most of the shared settings.
 */
import { ScrollView, View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, useStyles } from '@/design-system/theme';
import { type GridItemProps, KovGridItem } from './KovGridItem';

export interface KovGridLayoutProps extends Box, Partial<Record<'themedText' | 'rounded' | 'shadow' | 'matchSize', boolean>> {
  /**
   * Texts serve as keys, so two tiles in the same column need different texts. Tiles without a
   * text use their position in the column.
   */
  data: GridItemProps[];
  /** Number of rows. */
  numberOfLines?: number;
  /**
   * Limits the text of a tile to this many lines. With `matchSize` the same number of lines is
   * also reserved, even under a short text.
   */
  textLines?: number;
  itemPosition?: 'center' | 'flex-start';
  /** The space between the tiles. */
  innerBorder?: number;
  /** Use "dark" on the brand colour. */
  theme?: 'light' | 'dark';
}

/**
 * `onDark` isn't a style: it holds props that are spread onto the tile. `tile` switches off the
 * tile's own `flexGrow`, and `scroll` keeps the scroll view from stretching to fill its parent.
 */
const KovGridLayoutStyles = createStyles((tokens) => ({
  scroll: { flexGrow: 0 },
  tile: { width: 112, flexGrow: 0 },
  square: { borderRadius: 0 },
  dark: { backgroundColor: 'rgba(255, 255, 255, 0.12)' },
  onDark: { iconColor: tokens.ColorIconOnHighlight, textColor: tokens.ColorTextOnHighlight },
}));

/** Tiles that scroll sideways. */
export function KovGridLayout(props: KovGridLayoutProps) {
  const {
    data,
    numberOfLines = 1,
    textLines = 2,
    itemPosition,
    innerBorder = 8,
    theme,
    matchSize,
    rounded = true,
    style,
  } = props;
  const styles = useStyles(KovGridLayoutStyles);
  const isDark = theme === 'dark';
  // Holds the index of the first tile in each column. With 5 tiles and 2 rows this gives [0, 2,
  // 4], so the last column has a single tile.
  const columns = Array.from({ length: Math.ceil(data.length / numberOfLines) }, (_, column) => column * numberOfLines);
  // The order of the props matters. Shared values come before `{...tile}`, so a tile can replace
  // them, including the dark icon and text colours. `style` comes after it, because the tile's
  // style would otherwise drop the fixed width; `tile.style` is merged in last instead.
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...a11y(props)}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.scroll, style]}
      contentContainerStyle={{ gap: innerBorder }}
    >
      {columns.map((first) => (
        <View key={first} style={{ gap: innerBorder }}>
          {data.slice(first, first + numberOfLines).map((tile, index) => (
            <KovGridItem
              key={tile.text ?? index}
              itemPosition={itemPosition}
              themedText={props.themedText}
              shadow={props.shadow}
              numberOfLines={textLines}
              minTextLines={matchSize ? textLines : 1}
              {...(isDark && styles.onDark)}
              {...tile}
              style={[styles.tile, !rounded && styles.square, isDark && styles.dark, tile.style]}
            />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}
