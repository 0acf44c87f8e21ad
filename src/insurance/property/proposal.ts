import { mustHave } from '../quote/quote';
import { locatorOf, type PropertyDraft, quotationOf } from './draft';
import { DEFAULT_DUE_DAY } from './payment';
import type { SaleProposal } from './records';

export function writeProposal(draft: PropertyDraft): SaleProposal {
  const { method } = mustHave(draft.payment, 'payment');
  return {
    ...locatorOf(draft),
    indicadorDebitoResponsabilidadeKovara: method.kind === 'card' ? 'N' : 'S',
    numeroDiaVencimento: (method.asksDay && draft.debitDay) || DEFAULT_DUE_DAY,
    numeroVersaoCotacao: quotationOf(draft).numberVersionQuotation,
    sequencialEnderecoCliente: mustHave(draft.registered?.addressNumber, 'the mailing address'),
  };
}
