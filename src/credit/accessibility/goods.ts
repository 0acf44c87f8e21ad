import { type Cents, Money, writeMoney } from '@/core/text';

/** A type of product that this loan can finance. */
export interface GoodKind {
  codigoBemFinanciado: number;
  nomeBemFinanciado: string;
}

export interface Good extends GoodKind {
  quantity: number;
  /** The price of one item, in cents. */
  price: Cents;
}

export const totalOf = (goods: Good[]) => Money.sum(goods.map(({ quantity, price }) => Money.times(price, quantity)));

/** The proposal lists every single item, even identical ones. */
export const financedGoods = (goods: Good[]) =>
  goods.flatMap(({ codigoBemFinanciado, quantity, price }) =>
    Array.from({ length: quantity }, () => ({
      codigoTipoBemFinanciado: codigoBemFinanciado,
      valorBemFinanciadoContrato: Money.reais(price),
    })),
  );

export function checkTotal(total: Cents, line: { valorMinimoOperacao?: number; valorLimiteDisponivel?: number }) {
  const [least, most] = [Money.cents(line.valorMinimoOperacao ?? 0), Money.cents(line.valorLimiteDisponivel)];
  if (total < least) return `O valor mínimo para financiar é ${writeMoney(least)}.`;
  return most !== undefined && total > most ? `Você pode financiar até ${writeMoney(most)}.` : undefined;
}
