import { Text, View } from 'react-native';
import { Money } from '@/core/text';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import { writeReais } from '@/journeys/amounts/writeReais';
import type { MarketProduct } from './records';

export const inReais = (reais: number) => writeReais(Money.cents(reais));

/** What a product costs, what it cost before, and how much of it comes back. */
export function Price({ product, large = false }: { product: MarketProduct; large?: boolean }) {
  const { valorPrecoOriginalProduto = 0, porcentagemCashbackItemProduto: cashback } = product;
  const price = product.valorPrecoFimProduto ?? valorPrecoOriginalProduto;
  const styles = useStyles(PriceStyles);
  return (
    <View>
      {valorPrecoOriginalProduto > price && (
        <Text accessibilityLabel={`De ${inReais(valorPrecoOriginalProduto)}`} style={styles.before}>
          {inReais(valorPrecoOriginalProduto)}
        </Text>
      )}
      <Text style={large ? styles.largePrice : styles.price}>{inReais(price)}</Text>
      {cashback ? <Text style={styles.cashback}>{`${String(cashback).replace('.', ',')}% de cashback`}</Text> : null}
    </View>
  );
}

const PriceStyles = createStyles((tokens) => ({
  before: { ...textStyle(12), color: tokens.ColorTextSoft, textDecorationLine: 'line-through' },
  price: { ...textStyle(16, '700'), color: tokens.ColorTextDefault },
  largePrice: { ...textStyle(34, '700'), color: tokens.ColorTextDefault },
  cashback: { ...textStyle(12, '500'), color: tokens.ColorIconSuccess },
}));
