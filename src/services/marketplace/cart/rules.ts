import { type Cents, Money } from '@/core/text';
import type { Grouping } from '@/journeys/lists/sections';
import type { FreightOption } from '../shared/operations';
import type { Cart, CartItem } from './operations';

/** Groups the items by seller. */
export const bySeller: Grouping<CartItem> = {
  keyOf: (item) => item.textoCodigoNomeVendedorItemProduto,
  titleOf: (item) => item.textoNomeVendedor,
};

/** The seller has fewer in stock than the customer wants. */
export const isShort = ({ quantidadeProduto, quantidadeDisponivelProduto }: CartItem) =>
  quantidadeProduto > quantidadeDisponivelProduto;

/** In cents. Includes delivery if the customer has chosen it. */
export function totalOf({ valorTotalProduto, valorDesconto }: Cart, freight?: FreightOption): Cents {
  // A coupon may be worth more than what is in the cart.
  const goods = Money.max(0, Money.minus(Money.cents(valorTotalProduto), Money.cents(valorDesconto)));
  return Money.sum([goods, Money.cents(freight?.valorFrete ?? 0)]);
}
