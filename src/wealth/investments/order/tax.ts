import { type Cents, Money, writeReais } from '@/core/text';
import type { Detail } from '@/journeys/pages/fact';

/** What the customer gets if the bank keeps this income tax. */
export const afterTax = (redeemed: Cents, tax: Cents = 0): Cents => Money.minus(redeemed, tax);

export const taxFacts = (redeemed: Cents, tax: Cents = 0): Detail[] =>
  tax > 0
    ? [
        { label: 'Imposto de Renda', value: writeReais(tax) },
        { label: 'Você recebe', value: writeReais(afterTax(redeemed, tax)) },
      ]
    : [];
