/*
 * Defines the renewal of a home policy as six steps that fill one draft, much like a purchase but
 * without steps for address and owners. Before the customer may sign, the insurer is asked for
 * reasons against the renewal, and these either stop it or are put to the customer. Signing then
 * sends the proposal, and the result goes to the same screen as a purchase.
 */
import { KovError } from '@/core/errors';
import { ask } from '@/journeys/asking/ask';
import { proponentContacts, saveContacts } from '../../property/contacts';
import { propertyCovers } from '../../property/covers';
import { openClauses } from '../../property/documents';
import { locatorOf, type PropertyDraft, planOf } from '../../property/draft';
import { tellHiringRefusal } from '../../property/failures';
import { saveAnswers } from '../../property/object/property';
import { loadPropertyPayment, savePayment } from '../../property/payment';
import { savePlan } from '../../property/plans/plans';
import { traceIn, writeProposal } from '../../property/proposal';
import { HiringErrors, type Locator } from '../../property/records';
import { contactSection, paymentSection, planSection, premiumsOf } from '../../property/summary';
import { defineQuote } from '../../quote/quote';
import { homeOperations } from '../operations';
import { consultRefusals, effectuateRenewal } from './operations';

/** Blocking reasons end the renewal. For all others, the customer decides. */
export async function passRefusals(quote: Locator) {
  // A failure of this request is passed on to the caller. It must not count as an empty list, or a
  // renewal could be signed while the insurer refuses to say.
  const refusals = await consultRefusals(quote);
  // A reason blocks if it has an impediment number. With one blocking and one harmless reason,
  // only the blocking one is shown, because the throw comes before the question.
  const blocking = refusals.find(({ numeroIdentificadorImpedimento }) => numeroIdentificadorImpedimento);
  if (blocking) throw new KovError(blocking.nomeMotivoRecusa, { bankText: blocking.nomeMotivoRecusa, nothingDone: true });
  // With no reasons the customer isn't asked anything.
  if (refusals.length === 0) return true;
  const text = refusals.map(({ nomeMotivoRecusa }) => nomeMotivoRecusa).join('\n');
  // Several reasons appear in one dialog, each on its own line, and the customer's choice is the
  // result.
  return ask({ title: 'Atenção', text, yes: 'Renovar assim mesmo', no: 'Voltar' });
}

const TAGS = { kovSegResidencialRenovBTMPlanoAvancar: 'srrpla1' };

/**
 * Adds the number of the old policy to the property draft. It is sent as numeroApolice to open the
 * quotation and shown again as the payee when signing.
 */
export interface RenewalDraft extends PropertyDraft {
  /** The policy that ends soon. */
  proposalId: number;
}

/**
 * The order of the steps matters: the payment step reads the instalments of the plan, so the plan
 * must be chosen first, and the summary needs both.
 */
export const renewal = defineQuote<RenewalDraft>({
  title: 'Renovação do seguro',
  steps: [
    { name: 'RenewalUseScreen', number: 1, save: (draft) => saveAnswers(homeOperations, draft) },
    {
      name: 'RenewalPlanScreen',
      number: 2,
      tag: TAGS.kovSegResidencialRenovBTMPlanoAvancar,
      save: (draft) => savePlan(homeOperations, draft),
    },
    { name: 'PaymentOptionsScreen', number: 3, save: (draft) => savePayment(homeOperations, draft) },
    { name: 'RenewalContactsScreen', number: 4, save: (draft, keep) => saveContacts(homeOperations, draft, keep) },
    { name: 'RenewalSummaryScreen', number: 5 },
    { name: 'RenewalConfirmationScreen', number: 6 },
  ],
  covers: propertyCovers(homeOperations),
  contacts: proponentContacts(homeOperations, {
    phone: 'RenewalPhonesScreen',
    email: 'RenewalEmailsScreen',
    address: 'RenewalAddressesScreen',
  }),
  // Unlike in a purchase, the instalments of the chosen plan are passed along.
  payment: (draft) => loadPropertyPayment(homeOperations, draft, { instalments: planOf(draft).instalments }),
  hiring: {
    title: 'Confirme a renovação',
    // There is no section for owners, because the renewal has no step where they could be changed.
    summary: async (draft, goTo) => [
      planSection(draft, () => goTo('RenewalPlanScreen')),
      paymentSection(draft, () => goTo('PaymentOptionsScreen')),
      contactSection(draft, () => goTo('RenewalContactsScreen')),
    ],
    openConditions: (navigation, draft) => void openClauses(homeOperations, draft, navigation),
    terms: { before: 'Ao confirmar, declaro ter conhecimento dos', link: 'Termos e condições' },
    // Only the locator is needed to ask for refusals. The check runs when the customer confirms,
    // before the password, and is asked anew on another try.
    mayHire: (draft) => passRefusals(locatorOf(draft)),
    action: (draft) => ({ does: 'renew', amount: premiumsOf(draft), payee: `a apólice ${draft.proposalId}` }),
    trace: traceIn('residencial', homeOperations),
    wrongPassword: HiringErrors.SENHA_INCORRETA,
    tell: tellHiringRefusal,
    // The answer may be empty and then brings no proposal number. The locator still lets the
    // result screen look it up, and isRenewal selects the title for a renewal.
    send: async (draft, password) => ({
      ...(await effectuateRenewal(writeProposal(draft), password)),
      ...locatorOf(draft),
      isRenewal: true,
    }),
    result: 'HomeProposalScreen',
  },
});
