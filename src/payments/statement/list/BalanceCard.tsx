import { Text, View } from 'react-native';
import type { Cents } from '@/core/text';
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
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Caption color={styles.soft} style={styles.label}>
          {label}
        </Caption>
        {isLoading ? (
          <AmountShape onBrand />
        ) : (
          <Text testID="statement-balance" maxFontSizeMultiplier={1} style={styles.amount}>
            {cents === undefined ? '-' : keepFiguresWhole(writeOfAccount(cents))}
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
  // An amount that doesn't fit next to its label goes below it.
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: tokens.SizeSpaceSemiregular },
  label: { flexGrow: 1, maxWidth: '100%' },
  amount: { ...textStyle(26, '700'), color: tokens.ColorTextOnHighlight },
  soft: 'rgba(255, 255, 255, 0.8)',
}));
