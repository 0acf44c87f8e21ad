import { Animated, View } from 'react-native';
import { createStyles, useStyles } from '../../theme';

export interface PaginationPropsType {
  numberOfPages: number;
  /** How far the list is scrolled. */
  scrollX: Animated.Value;
  /** How far it scrolls from one page to the next. */
  pageWidth: number;
  /** On the brand's surface the dots are white. */
  onBrand?: boolean;
}

export const PaginationStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', justifyContent: 'center', marginTop: tokens.SizeSpaceSmall },
  dot: { height: 6, marginRight: tokens.SizeSpaceSmall, borderRadius: tokens.SizeBorderRadiusPill },
  widths: [6, tokens.SizeXsmall, 6],
  colours: [tokens.ColorSpecificOverlay, tokens.ColorIconHighlight, tokens.ColorSpecificOverlay],
  coloursOnBrand: ['rgba(255, 255, 255, 0.4)', tokens.ColorTextOnHighlight, 'rgba(255, 255, 255, 0.4)'],
}));
export type PaginationStylesType = ReturnType<typeof PaginationStyles>;

/** A dot for each page. That of the page in view is wide, and the dots change while the list moves. */
export function Pagination({ numberOfPages, scrollX, pageWidth, onBrand }: PaginationPropsType) {
  const styles = useStyles(PaginationStyles);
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
              { width: along(styles.widths), backgroundColor: along(onBrand ? styles.coloursOnBrand : styles.colours) },
            ]}
          />
        );
      })}
    </View>
  );
}
