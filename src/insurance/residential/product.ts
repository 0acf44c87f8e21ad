/*
 * Defines the purchase of home insurance as seven numbered steps, from the address to the
 * confirmation. The screens share one draft; most steps have a save that sends their part of it to
 * the insurer through homeOperations. When the customer signs, the draft is written as a proposal,
 * and the answer leads to the proposal screen.
 */
import { proponentContacts, saveContacts } from '../property/contacts';
import { propertyCovers } from '../property/covers';
import { openClauses } from '../property/documents';
import { locatorOf, type PropertyDraft } from '../property/draft';
import { tellHiringRefusal } from '../property/failures';
import { ownerPages, saveOwners } from '../property/object/owners';
import { questionPages, saveAnswers } from '../property/object/property';
import { loadPropertyPayment, savePayment } from '../property/payment';
import { savePlan } from '../property/plans/plans';
import { traceIn, writeProposal } from '../property/proposal';
import { HiringErrors } from '../property/records';
import { contactSection, insuredPlace, ownerSection, paymentSection, planSection, premiumsOf } from '../property/summary';
import { defineQuote } from '../quote/quote';
import { homeOperations } from './operations';

export const homeSale = defineQuote<PropertyDraft>({
  title: 'Seguro residencial',
  steps: [
    { name: 'HomeAddressScreen', number: 1 },
    {
      name: 'ResidTipoImovel',
      number: 2,
      questions: async (draft) => questionPages(draft),
      save: (draft) => saveAnswers(homeOperations, draft),
    },
    { name: 'HomePlansScreen', number: 3, save: (draft) => savePlan(homeOperations, draft) },
    {
      name: 'HomeOwnersScreen',
      number: 4,
      questions: async () => ownerPages(),
      // The keep callback lets saveOwners store progress in the draft while it is still saving, so
      // that a second try after a lost answer doesn't add an owner again.
      save: (draft, keep) => saveOwners(homeOperations, draft, keep),
    },
    { name: 'HomeContactsScreen', number: 5, save: (draft, keep) => saveContacts(homeOperations, draft, keep) },
    { name: 'HomePaymentScreen', number: 6, save: (draft) => savePayment(homeOperations, draft) },
    { name: 'HomeConfirmationScreen', number: 7 },
  ],
  covers: propertyCovers(homeOperations),
  contacts: proponentContacts(homeOperations, {
    phone: 'HomePhonesScreen',
    email: 'HomeEmailsScreen',
    address: 'HomeMailingAddressScreen',
  }),
  payment: (draft) => loadPropertyPayment(homeOperations, draft),
  hiring: {
    // Each section gets a way back to the step where its data was chosen, so the screen names must
    // match those in steps.
    summary: async (draft, goTo) => [
      planSection(draft, () => goTo('HomePlansScreen')),
      ownerSection(draft, () => goTo('HomeOwnersScreen')),
      paymentSection(draft, () => goTo('HomePaymentScreen')),
      contactSection(draft, () => goTo('HomeContactsScreen')),
    ],
    openConditions: (navigation, draft) => void openClauses(homeOperations, draft, navigation),
    // The customer confirms the premiums of the draft, with the insured place shown as the payee.
    action: (draft) => ({ does: 'hire', amount: premiumsOf(draft), payee: insuredPlace(draft) }),
    trace: traceIn('residencial', homeOperations),
    wrongPassword: HiringErrors.SENHA_INCORRETA,
    tell: tellHiringRefusal,
    // The proposal screen needs the locator to ask for the situation, so it is added to the
    // answer. It is spread last and wins over a field of the same name. Without isRenewal, that
    // screen uses the title for a purchase.
    send: async (draft, password) => ({
      ...(await homeOperations.includeSaleProposalInsuranceWithTreatmentForm(writeProposal(draft), password)),
      ...locatorOf(draft),
    }),
    result: 'HomeProposalScreen',
  },
});
