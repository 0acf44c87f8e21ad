import { type Cents, Money, writeReais } from '@/core/text';
import type { Detail } from '@/journeys/pages/fact';

/** What the customer gets of a redemption. Undefined if the bank doesn't say how much income tax it keeps. */
export const afterTax = (redeemed: Cents, tax?: Cents): Cents | undefined =>
  tax === undefined ? undefined : Money.minus(redeemed, tax);

export const taxFacts = (redeemed: Cents, tax: Cents = 0): Detail[] =>
  tax > 0
    ? [
        { label: 'Imposto de Renda', value: writeReais(tax) },
        { label: 'Você recebe', value: writeReais(Money.minus(redeemed, tax)) },
      ]
    : [];
