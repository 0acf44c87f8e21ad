import { type Cents, Money } from '@/core/text';

/** What a slip costs on a day. */
export interface TitlePrice {
  valorDocumento: string;
  valorJurosMulta?: string;
  valorOutrosAcrescimos?: string;
  valorDescontoAbatimento?: string;
  valorOutrosDescontos?: string;
}

/** The price of a slip in cents. */
export function calculateBankSlipOriginalDocumentValue(title: TitlePrice): Cents {
  const sum = (...amounts: (string | undefined)[]) => Money.sum(amounts.map((reais = '') => Money.cents(reais)));
  const { valorDocumento, valorJurosMulta, valorOutrosAcrescimos, valorDescontoAbatimento, valorOutrosDescontos } = title;
  return Money.minus(
    sum(valorDocumento, valorJurosMulta, valorOutrosAcrescimos),
    sum(valorDescontoAbatimento, valorOutrosDescontos),
  );
}
