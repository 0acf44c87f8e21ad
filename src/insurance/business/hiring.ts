/*
 * Describes the last part of the purchase for the shared hiring flow: the summary with its links
 * back to earlier steps, the conditions to accept, and the order itself. The draft supplies
 * everything that is shown and sent. The order relies on the contacts step having run before,
 * because that is where a typed address receives its number.
 */
import { showDocument } from '@/journeys/documents/showDocument';
import { type PropertyDraft, quotationOf } from '../property/draft';
import { traceIn } from '../property/proposal';
import { contactSection, insuredPlace, ownerSection, paymentSection, planSection, premiumsOf } from '../property/summary';
import { type Hiring, mustHave } from '../quote/quote';
import type { BusinessDraft } from './contacts';
import { insuredTypes } from './insured';
import {
  businessOperations,
  buyInsuranceBoleto,
  buyInsuranceCredit,
  buyInsuranceDebit,
  getPdfGeneralConditions,
} from './operations';
import type { PayingCard } from './payment';

/**
 * What the three orders have in common. It throws if the insured address has no number yet, rather
 * than ordering insurance for an unknown place.
 */
const purchaseOf = (draft: PropertyDraft) => ({
  numeroCotacaoParceiro: quotationOf(draft).textLocationQuotation,
  sequencialEnderecoCliente: mustHave(draft.insuredAddress?.id, 'the insured address'),
});

/** Each payment method has its own operation. For payment by slip, the answer contains the slip. */
async function buy(draft: BusinessDraft, password: string): Promise<{ numeroProposta?: number; boletoPdf?: string }> {
  const { method, source } = mustHave(draft.payment, 'payment');
  const purchase = purchaseOf(draft);
  const { codigoTipoReversao } = method.item;
  if (method.kind === 'slip') {
    // The answer is a list, of which the first item counts. A slip that wasn't sent becomes '',
    // not undefined, because the result screen takes undefined to mean that no slip has to be
    // paid.
    const [{ bloqueto: boletoPdf = '', numeroProposta }] = await buyInsuranceBoleto(
      { ...purchase, codigoTipoReversao },
      password,
    );
    return { numeroProposta, boletoPdf };
  }
  // Without a chosen day, the debit falls on day 1.
  if (method.kind === 'account') return buyInsuranceDebit({ ...purchase, numeroDiaVencimento: draft.debitDay ?? 1 }, password);
  // Slips and accounts have returned above, so the source is a card here. Its numeroPlastico is
  // sent under the name numeroCartao.
  const { dataExpiracao, numeroContaCartao, nomeGravado, numeroPlastico, numeroBandeiraCartao }: PayingCard = source.item;
  const card = { dataExpiracao, numeroContaCartao, nomeGravado, numeroCartao: numeroPlastico, numeroBandeiraCartao };
  return buyInsuranceCredit({ ...purchase, ...card, codigoTipoReversao }, password);
}

export const businessHiring: Hiring<BusinessDraft> = {
  // The first three sections lead back to their own screens, while contacts are corrected from the
  // summary through change.
  summary: async (draft, goTo, change) => [
    planSection(draft, () => goTo('BusinessPlansScreen')),
    ownerSection(draft, () => goTo('BusinessOwnersScreen'), insuredTypes(draft)),
    paymentSection(draft, () => goTo('BusinessPaymentScreen')),
    contactSection(draft, change),
  ],
  // Passes a function instead of a document, so the conditions are requested for the clause of the
  // current quotation.
  openConditions: (navigation, draft) =>
    void showDocument(
      () => getPdfGeneralConditions({ idPDFClausula: quotationOf(draft).idProductClause }),
      { fileName: 'condicoes-gerais.pdf' },
      navigation,
    ),
  terms: {
    before: 'Ao confirmar a contratação, declaro ter conhecimento dos',
    link: 'Termos e condições',
    after: 'e aceitar o conteúdo.',
  },
  action: (draft) => ({ does: 'hire', amount: premiumsOf(draft), payee: insuredPlace(draft) }),
  trace: traceIn('empresarial', businessOperations),
  wrongPassword: 'Verifique se sua senha está correta.',
  send: buy,
  result: 'ProposalReceivedScreen',
};
