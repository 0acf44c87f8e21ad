/*
 * Shows what a product costs now, the struck-through earlier price beside it and the cashback on a
 * line of its own. It returns a fragment, so the texts take part directly in the caller's layout
 * and no extra view is needed.
 */
import { Text } from 'react-native';
import { inReais } from '@/core/text';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { keepFiguresWhole } from '@/design-system/writing/keepFiguresWhole';
import type { Product } from './records';

/** A product's price, its earlier price and the cashback. Lists can show thousands of these. */
export function Price({ product, large = false }: { product: Product; large?: boolean }) {
  // The earlier price appears only if it is higher: 120 before and 100 now shows both, while equal
  // prices show one. Cashback of 2.5 is written as "2,5% de cashback". At 0 the result has to be
  // `null`, because React Native can't render a bare number outside a `Text`.
  const { valorPrecoOriginalProduto: fullPrice, valorPrecoFimProduto: price, porcentagemCashbackItemProduto: cashback } = product;
  const styles = useStyles(PriceStyles);
  return (
    <>
      <Text style={large ? styles.largePrice : styles.price}>
        {keepFiguresWhole(inReais(price))}
        {fullPrice > price && (
          <>
            {'  '}
            <Text accessibilityLabel={`Antes ${inReais(fullPrice)}`} style={styles.before}>
              {keepFiguresWhole(inReais(fullPrice))}
            </Text>
          </>
        )}
      </Text>
      {cashback ? <Text style={styles.cashback}>{`${String(cashback).replace('.', ',')}% de cashback`}</Text> : null}
    </>
  );
}

/**
 * `before` is nested in the price's text, so it clears the line height that `textStyle` may set.
 */
const PriceStyles = createStyles((tokens) => ({
  before: { ...textStyle(14), lineHeight: undefined, color: tokens.ColorTextSoft, textDecorationLine: 'line-through' },
  price: { ...textStyle(16, '700'), color: tokens.ColorTextDefault },
  largePrice: { ...textStyle(34, '700'), color: tokens.ColorTextDefault },
  cashback: { ...textStyle(12, '500'), color: tokens.ColorIconSuccess },
}));
