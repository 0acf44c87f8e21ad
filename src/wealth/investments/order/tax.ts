import { type Cents, Money, writeMoney } from '@/core/text';
import type { Detail } from '@/journeys/pages/fact';

/** What the customer gets if the bank keeps this income tax. */
export const afterTax = (redeemed: Cents, tax: Cents = 0): Cents => Money.minus(redeemed, tax);

export const taxFacts = (redeemed: Cents, tax: Cents = 0): Detail[] =>
  tax > 0
    ? [
        { label: 'Imposto de Renda', value: writeMoney(tax) },
        { label: 'Você recebe', value: writeMoney(afterTax(redeemed, tax)) },
      ]
    : [];
