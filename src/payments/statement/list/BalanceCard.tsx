/*
 * Draws a label and a balance side by side and keeps the amount readable on narrow screens and
 * with large system fonts. Before rendering, it estimates from the lengths of both texts which
 * font size fits in the row. If none does, the row wraps. While loading, a placeholder takes the
 * place of the amount.
 */
import { Text, useWindowDimensions, View } from 'react-native';
import type { Cents } from '@/core/text';
import { useSafeFrame } from '@/design-system/components/screen/insets';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { keepFiguresWhole } from '@/design-system/writing/keepFiguresWhole';
import { writeOfAccount } from '@/journeys/amounts/of-account';
import { AmountShape } from '@/journeys/balances';

interface Props {
  label: string;
  /** Undefined if the bank hasn't sent a balance. */
  cents?: Cents<string>;
  note?: string;
  isLoading?: boolean;
}

/** The balance above the entries of a statement. */
export function BalanceCard({ label, cents, note, isLoading }: Props) {
  const styles = useStyles(BalanceCardStyles);
  // The amount ignores the system's font scale, so the scale only enters the label's part of the
  // estimate below.
  const { fontScale } = useWindowDimensions();
  const { width } = useSafeFrame();
  // A missing balance becomes a dash, so that it can't be mistaken for zero.
  const amount = cents === undefined ? '-' : writeOfAccount(cents);
  // First the label takes two lines, then the amount shrinks. Only one that still doesn't fit next to its label goes below it.
  const flexBasis = 4.5 * label.length * fontScale;
  // Takes the larger size that fits. With a label of 25 characters, an amount of 16, font scale 1
  // and width 390, the limit is 306: size 26 needs 112.5 + 216.3 = 328.8, size 22 only 295.5, so
  // it's 22. If neither fits, the result is undefined and the amount keeps the 26 from its style.
  const fontSize = [26, 22].find((size) => flexBasis + 0.52 * size * amount.length < width - 84);
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Caption color={styles.soft} style={[styles.label, { flexBasis }]}>
          {label}
        </Caption>
        {isLoading ? (
          <AmountShape onBrand />
        ) : (
          <Text
            testID="statement-balance"
            maxFontSizeMultiplier={1}
            style={[styles.amount, fontSize !== undefined && { fontSize }]}
          >
            {keepFiguresWhole(amount)}
          </Text>
        )}
      </View>
      {note ? (
        <Caption size="small" color={styles.soft}>
          {note}
        </Caption>
      ) : null}
    </View>
  );
}

/**
 * The label takes up the spare width, which pushes the amount to the right edge.
 */
const BalanceCardStyles = createStyles((tokens) => ({
  card: {
    justifyContent: 'center',
    minHeight: 56,
    marginTop: tokens.SizeSpaceSemiregular,
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: tokens.ColorBackgroundHighlightDefault,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: tokens.SizeSpaceSemiregular },
  label: { flexGrow: 1, flexShrink: 1 },
  amount: { ...textStyle(26, '700'), color: tokens.ColorTextOnHighlight },
  soft: 'rgba(255, 255, 255, 0.8)',
}));
