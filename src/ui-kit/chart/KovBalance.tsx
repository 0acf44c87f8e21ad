/*
 * Joins the children into one text, splits it into minus, reais and cents, and puts it together
 * again with the sign in a fixed place and the cents in a nested Text of their own size. The same
 * pieces form the accessibility label, which the caller's props can replace.
 */
import { Children } from 'react';
import { Text } from 'react-native';
import { writeDecimal } from '@/core/text';
import { type Box, leafA11y } from '@/design-system/box';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';

type Switches = Record<'showDollar' | 'bold' | 'small' | 'bigTitle' | 'hideBalanceValueFormat' | 'is35Style', boolean>;

/** The child is the amount, as formatted text or as a number in reais. */
export interface KovBalanceProps extends Box, Partial<Switches> {}

const KovBalanceStyles = createStyles((tokens) => ({
  text: { color: tokens.ColorTextDefault },
  small: { amount: textStyle(16, '600'), cents: textStyle(12, '600') },
  regular: { amount: textStyle(20, '600'), cents: textStyle(14, '600') },
  bigTitle: { amount: textStyle(34, '700'), cents: textStyle(20, '700') },
  bold: { fontWeight: '700' },
}));

/** Draws an amount with smaller cents. */
export function KovBalance(props: KovBalanceProps) {
  const { showDollar, bold, small, bigTitle, hideBalanceValueFormat, children, style } = props;
  const styles = useStyles(KovBalanceStyles);
  // If both are set, bigTitle wins over small.
  const size = bigTitle ? styles.bigTitle : small ? styles.small : styles.regular;
  const text = Children.toArray(children)
    .map((part) => (typeof part === 'number' ? writeDecimal(part) : part))
    .join('')
    .trim();
  // Null, undefined and booleans are dropped by Children.toArray, so they draw nothing. The number
  // 0 is written out and stays visible.
  if (!text) return null;

  // Cents start at the first comma with exactly two digits after it and include whatever follows:
  // "- 1.234,56 D" becomes "-", "1.234" and ",56 D". Text without such a comma, like "••••", goes
  // to reais as a whole.
  const [, minus, reais, cents = ''] = /^([-−]?)\s*(?:R\$\s*)?(.*?)(,\d{2}(?!\d).*)?$/s.exec(text) ?? [];
  // The expression above cuts out an "R$" that was already in the text, so it has to be noticed
  // here to be written again.
  const hasSign = showDollar || text.includes('R$');
  const before = hasSign ? `${minus && '− '}R$ ` : minus;
  return (
    <Text
      {...leafA11y({ accessibilityLabel: `${before}${reais}${cents}`, ...props })}
      style={[styles.text, size.amount, bold && styles.bold, style]}
    >
      {before}
      {reais}
      <Text style={hideBalanceValueFormat ? undefined : size.cents}>{cents}</Text>
    </Text>
  );
}
