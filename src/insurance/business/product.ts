/*
 * Describes the sale of business insurance as one definition for `defineQuote`: seven steps, the
 * covers, the contacts, the payment and the hiring. The draft carries everything between them: a
 * step's `save` sends its part to the insurer through `businessOperations`, and later steps read
 * what earlier ones left there. At the end, `buy` turns the finished draft into one of three
 * purchase orders.
 */
import { showDocument } from '@/journeys/documents/showDocument';
import { propertyCovers } from '../property/covers';
import { quotationOf } from '../property/draft';
import { ownerPages, saveOwners } from '../property/object/owners';
import { questionPages, saveAnswers } from '../property/object/property';
import { saveInstalment } from '../property/payment';
import { savePlan } from '../property/plans/plans';
import { traceIn } from '../property/proposal';
import { contactSection, insuredPlace, ownerSection, paymentSection, planSection, premiumsOf } from '../property/summary';
import { askToLeave } from '../quote/QuoteScreen';
import { defineQuote, mustHave } from '../quote/quote';
import { type BusinessDraft, businessContacts, saveProponent } from './contacts';
import { insuredTypes } from './insured';
import {
  businessOperations,
  buyInsuranceBoleto,
  buyInsuranceCredit,
  buyInsuranceDebit,
  getPdfGeneralConditions,
} from './operations';
import { loadBusinessPayment, type PayingCard } from './payment';
import { TagNames } from './tags';
import { setValidaty } from './validity';

/** Each payment method has its own operation. For payment by slip, the answer contains the slip. */
async function buy(draft: BusinessDraft, password: string): Promise<{ numeroProposta?: number; boletoPdf?: string }> {
  // `source` is read for cards only, where it holds the card that `loadBusinessPayment` prepared.
  const { method, source } = mustHave(draft.payment, 'payment');
  // These two fields are common to all three orders. The quote's locator is sent here as
  // `numeroCotacaoParceiro`.
  const purchase = {
    numeroCotacaoParceiro: quotationOf(draft).textLocationQuotation,
    sequencialEnderecoCliente: mustHave(draft.insuredAddress?.id, 'the insured address'),
  };
  // Slip and card orders send this code. The debit order has no such field and leaves it out.
  const { codigoTipoReversao } = method.item;
  if (method.kind === 'slip') {
    // The insurer answers with a list, of which the first entry counts. A missing slip becomes
    // empty text, so `boletoPdf` is text for this method.
    const [{ bloqueto: boletoPdf = '', numeroProposta }] = await buyInsuranceBoleto(
      { ...purchase, codigoTipoReversao },
      password,
    );
    return { numeroProposta, boletoPdf };
  }
  // A draft without a chosen debit day is debited on day 1.
  if (method.kind === 'account') return buyInsuranceDebit({ ...purchase, numeroDiaVencimento: draft.debitDay ?? 1 }, password);
  // Picks the fields one by one because the item also has `textoNomeTipoCartao`, a label for the
  // screen that isn't part of the order.
  const { dataExpiracao, numeroContaCartao, nomeGravado, numeroPlastico, numeroBandeiraCartao }: PayingCard = source.item;
  const card = { dataExpiracao, numeroContaCartao, nomeGravado, numeroCartao: numeroPlastico, numeroBandeiraCartao };
  return buyInsuranceCredit({ ...purchase, ...card, codigoTipoReversao }, password);
}

/**
 * Step names have to match the keys in `businessModules`, and the `goTo` calls in the summary use
 * the same names.
 */
export const businessSale = defineQuote<BusinessDraft>({
  title: 'Seguro empresarial',
  closeLabel: 'Sair da cotação',
  askToLeave,
  steps: [
    { name: 'BusinessAddressScreen', number: 1 },
    {
      name: 'BusinessPropertyScreen',
      number: 2,
      questions: async (draft) => questionPages(draft),
      save: (draft) => saveAnswers(businessOperations, draft),
    },
    { name: 'BusinessPlansScreen', number: 3, save: (draft) => savePlan(businessOperations, draft, setValidaty) },
    {
      name: 'BusinessOwnersScreen',
      number: 4,
      // The owners asked for depend on the insurance type answered in step 2: 2 gives one page
      // type, for the property, 3 gives one for the content, and an unknown answer gives both. The
      // list is worked out anew here, so a changed answer takes effect.
      questions: async (draft) => ownerPages(insuredTypes(draft)),
      // Saving has to use the same list as the questions, or owners would be saved that weren't
      // asked for.
      save: (draft, keep) => saveOwners(businessOperations, draft, keep, insuredTypes(draft)),
    },
    {
      name: 'BusinessPaymentScreen',
      number: 5,
      tag: TagNames.kovSegEmpresarialBTMPagamentoAvancar,
      save: (draft) => saveInstalment(businessOperations, draft),
    },
    {
      name: 'ProponentContactScreen',
      number: 6,
      tag: TagNames.kovSegEmpresarialBTMContatoAvancar,
      save: saveProponent,
    },
    { name: 'ConfirmInformationScreen', number: 7 },
  ],
  covers: {
    ...propertyCovers(businessOperations, TagNames.kovSegEmpresarialBTMAjusteAvancar),
    failureScreen: 'ErrorScreen',
  },
  contacts: businessContacts,
  payment: loadBusinessPayment,
  hiring: {
    // Sections with `goTo` lead back to their step, while the contacts are edited through
    // `change`.
    summary: async (draft, goTo, change) => [
      planSection(draft, () => goTo('BusinessPlansScreen')),
      ownerSection(draft, () => goTo('BusinessOwnersScreen'), insuredTypes(draft)),
      paymentSection(draft, () => goTo('BusinessPaymentScreen')),
      contactSection(draft, change),
    ],
    // The request is passed as a function, so `showDocument` makes the call itself. The clause
    // comes from the quotation.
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
  },
});
