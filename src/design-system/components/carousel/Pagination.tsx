import { Animated, View } from 'react-native';
import { createStyles, useStyles } from '../../theme';

export interface PaginationPropsType {
  numberOfPages: number;
  /** Scroll position of the list. */
  scrollX: Animated.Value;
  /** Distance between two pages. */
  pageWidth: number;
  /** White dots, for use on the brand colour. */
  onBrand?: boolean;
}

/** As many fit on a small phone. If there are more, all become narrower. */
const MOST = 18;

export const PaginationStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', justifyContent: 'center', marginTop: tokens.SizeSpaceSmall },
  dot: { height: 6, borderRadius: tokens.SizeBorderRadiusPill },
  space: tokens.SizeSpaceSmall,
  widths: [6, tokens.SizeXsmall, 6],
  colours: [tokens.ColorSpecificOverlay, tokens.ColorIconHighlight, tokens.ColorSpecificOverlay],
  coloursOnBrand: ['rgba(255, 255, 255, 0.4)', tokens.ColorTextOnHighlight, 'rgba(255, 255, 255, 0.4)'],
}));
export type PaginationStylesType = ReturnType<typeof PaginationStyles>;

/** One dot per page. The current one is wide, and the dots change while the list moves. */
export function Pagination({ numberOfPages, scrollX, pageWidth, onBrand }: PaginationPropsType) {
  const styles = useStyles(PaginationStyles);
  const scale = Math.min(1, MOST / numberOfPages);
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: numberOfPages }, (_, page) => {
        const inputRange = [page - 1, page, page + 1].map((each) => each * pageWidth);
        const along = (outputRange: readonly number[] | readonly string[]) =>
          scrollX.interpolate({ inputRange, outputRange: [...outputRange] as number[], extrapolate: 'clamp' });
        return (
          <Animated.View
            key={page}
            style={[
              styles.dot,
              {
                marginRight: scale * styles.space,
                width: along(styles.widths.map((width) => scale * width)),
                backgroundColor: along(onBrand ? styles.coloursOnBrand : styles.colours),
              },
            ]}
          />
        );
      })}
    </View>
  );
}
