import { Money, writeReais } from '@/core/text';
import { type Detail, fact } from '@/journeys/pages/Details';

/** Returns nothing if the amount is zero. */
export function amountFact(label: string, reais?: string): Detail[] {
  const cents = Money.cents(reais ?? 0);
  return cents ? [{ label, value: writeReais(cents) }] : [];
}

/** The original amount is only shown if there is a discount, interest or fine. */
export const slipPriceFacts = (dueDate: string | undefined, faceValue: string | undefined, adjustments: Detail[]): Detail[] => [
  ...fact('Vencimento', dueDate),
  ...(adjustments.length > 0 ? amountFact('Valor do documento', faceValue) : []),
  ...adjustments,
];
