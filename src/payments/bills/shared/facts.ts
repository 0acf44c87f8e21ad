import { Money, writeMoney } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/Details';

/** Returns nothing if the amount is zero. */
function amountFact(label: string, reais?: string): Detail[] {
  const cents = Money.cents(reais ?? 0);
  return cents ? [{ label, value: writeMoney(cents) }] : [];
}

/** What a slip costs on a day, as texts such as "1.234,50". */
export interface SlipPrice {
  dueDate?: string;
  documentValue?: string;
  discount?: string;
  otherDiscount?: string;
  interest?: string;
  otherAccruals?: string;
}

/** The original amount is only shown if something changes it. */
export function priceFacts({ dueDate, documentValue, discount, otherDiscount, interest, otherAccruals }: SlipPrice): Detail[] {
  const adjustments = [
    ...amountFact('Desconto', discount),
    ...amountFact('Outros descontos', otherDiscount),
    ...amountFact('Juros e multa', interest),
    ...amountFact('Outros acréscimos', otherAccruals),
  ];
  return [
    ...fact('Vencimento', dueDate),
    ...(adjustments.length > 0 ? amountFact('Valor do documento', documentValue) : []),
    ...adjustments,
  ];
}
