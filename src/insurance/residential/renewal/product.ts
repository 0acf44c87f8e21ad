import { KovError } from '@/core/errors';
import { ask } from '@/journeys/asking/ask';
import { proponentContacts, saveContacts } from '../../quotation/contacts';
import { quotationCovers } from '../../quotation/covers';
import { openClauses } from '../../quotation/documents';
import { locatorOf, planOf, type QuotationDraft } from '../../quotation/draft';
import { tellHiringRefusal } from '../../quotation/failures';
import { saveAnswers } from '../../quotation/object/property';
import { loadQuotationPayment, savePayment } from '../../quotation/payment';
import { savePlan } from '../../quotation/plans/plans';
import { writeProposal } from '../../quotation/proposal';
import { HiringErrors, type Locator } from '../../quotation/records';
import { contactSection, paymentSection, planSection, premiumsOf } from '../../quotation/summary';
import { defineQuote } from '../../quote/quote';
import { homeQuotation } from '../operations';
import { consultRefusals, effectuateRenewal } from './operations';

/** Blocking reasons end the renewal. For all others, the customer decides. */
export async function passRefusals(quote: Locator) {
  const refusals = await consultRefusals(quote);
  const blocking = refusals.find(({ numeroIdentificadorImpedimento }) => numeroIdentificadorImpedimento);
  if (blocking) throw new KovError(blocking.nomeMotivoRecusa, { bankText: blocking.nomeMotivoRecusa, nothingDone: true });
  if (refusals.length === 0) return true;
  const text = refusals.map(({ nomeMotivoRecusa }) => nomeMotivoRecusa).join('\n');
  return ask({ title: 'Atenção', text, yes: 'Renovar assim mesmo', no: 'Voltar' });
}

const TAGS = { kovSegResidencialRenovBTMPlanoAvancar: 'srrpla1' };

export interface RenewalDraft extends QuotationDraft {
  /** The policy that ends soon. */
  proposalId: number;
}

export const renewal = defineQuote<RenewalDraft>({
  title: 'Renovação do seguro',
  steps: [
    { name: 'RenewalUseScreen', number: 1, save: (draft) => saveAnswers(homeQuotation, draft) },
    {
      name: 'RenewalPlanScreen',
      number: 2,
      tag: TAGS.kovSegResidencialRenovBTMPlanoAvancar,
      save: (draft) => savePlan(homeQuotation, draft),
    },
    { name: 'PaymentOptionsScreen', number: 3, save: (draft) => savePayment(homeQuotation, draft) },
    { name: 'RenewalContactsScreen', number: 4, save: (draft, keep) => saveContacts(homeQuotation, draft, keep) },
    { name: 'RenewalSummaryScreen', number: 5 },
    { name: 'RenewalConfirmationScreen', number: 6 },
  ],
  covers: quotationCovers(homeQuotation),
  contacts: proponentContacts(homeQuotation, {
    phone: 'RenewalPhonesScreen',
    email: 'RenewalEmailsScreen',
    address: 'RenewalAddressesScreen',
  }),
  payment: (draft) => loadQuotationPayment(homeQuotation, draft, { instalments: planOf(draft).instalments }),
  hiring: {
    title: 'Confirme a renovação',
    summary: async (draft, goTo) => [
      planSection(draft, () => goTo('RenewalPlanScreen')),
      paymentSection(draft, () => goTo('PaymentOptionsScreen')),
      contactSection(draft, () => goTo('RenewalContactsScreen')),
    ],
    openConditions: (navigation, draft) => void openClauses(homeQuotation, draft, navigation),
    terms: { before: 'Ao confirmar, declaro ter conhecimento dos', link: 'Termos e condições' },
    mayHire: (draft) => passRefusals(locatorOf(draft)),
    action: (draft) => ({ does: 'renew', amount: premiumsOf(draft) }),
    wrongPassword: HiringErrors.SENHA_INCORRETA,
    tell: tellHiringRefusal,
    send: async (draft, password) => ({
      ...(await effectuateRenewal(writeProposal(draft), password)),
      ...locatorOf(draft),
      isRenewal: true,
    }),
    result: 'HomeProposalScreen',
  },
});
