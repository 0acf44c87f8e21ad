/*
 * Shapes a draft into the insurer's sale request, and looks up the proposal number that belongs to
 * a quote's locator.
 */
import { soldIn } from '../central/amongPolicies';
import { mustHave } from '../quote/quote';
import { locatorOf, type PropertyDraft, quotationOf } from './draft';
import type { PropertyOperations } from './operations';
import { DEFAULT_DUE_DAY } from './payment';
import type { SaleProposal } from './records';

export function writeProposal(draft: PropertyDraft): SaleProposal {
  const { method } = mustHave(draft.payment, 'payment');
  // A debit day left in the draft counts only if the chosen method asks for one; otherwise the
  // default day is sent. Payment and a registered mailing address must be present by now.
  return {
    ...locatorOf(draft),
    indicadorDebitoResponsabilidadeKovara: method.kind === 'card' ? 'N' : 'S',
    numeroDiaVencimento: (method.asksDay && draft.debitDay) || DEFAULT_DUE_DAY,
    numeroVersaoCotacao: quotationOf(draft).numberVersionQuotation,
    sequencialEnderecoCliente: mustHave(draft.registered?.addressNumber, 'the mailing address'),
  };
}

/** The insurer says what became of a quote. `tab` is the product's in the insurance centre. */
export const traceIn =
  (tab: string, { hiringDetails }: PropertyOperations) =>
  (draft: PropertyDraft) =>
    soldIn(tab, async () => (await hiringDetails(locatorOf(draft))).numeroProposta);
