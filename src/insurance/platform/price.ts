import { Money } from '@/core/text';
import type { Hiring, QuoteDraft } from '../quote/quote';

/** The price is among the references, if the insurer sends it there. The summary above the button always contains it. */
export const hireFromPlatform =
  (name: string): Hiring<QuoteDraft>['action'] =>
  ({ references }) =>
    references?.valorParcela
      ? { does: 'hire', amount: { monthly: Money.cents(String(references.valorParcela)) } }
      : `Contratar ${name}`;
