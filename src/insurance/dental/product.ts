/*
 * Defines the sale of a dental plan as numbered steps, some of which save to the proposal before
 * the next one.
 */
import { defineQuote } from '../quote/quote';
import { dentalContacts, saveResponsible } from './contacts';
import type { DentalDraft } from './draft';
import { dentalHiring } from './hiring';
import { checkIsColdProposal, createProposal, numberOf } from './proposal/proposal';

/**
 * The payment step changes nothing in the draft, hence the empty object. False means that the
 * proposal is already signed, which checkIsColdProposal has told the customer. Throws if
 * createProposal hasn't run before.
 */
const checkCold = async (draft: DentalDraft) => ((await checkIsColdProposal(numberOf(draft))) ? {} : false);

export const dentalSale = defineQuote<DentalDraft>({
  title: 'Plano dental',
  steps: [
    { name: 'DentalPlansScreen', number: 1, save: createProposal },
    // Replaces the first step if only a single plan is offered.
    { name: 'DentalSinglePlanScreen', number: 1, save: createProposal, applies: () => false },
    { name: 'BeneficiaryFormScreen', number: 2, applies: ({ isGift }) => Boolean(isGift) },
    { name: 'DentalBeneficiariesScreen', number: 2 },
    { name: 'AddressListScreen', number: 3, save: saveResponsible },
    { name: 'DentalPaymentScreen', number: 4, save: checkCold },
    { name: 'DentalConfirmationScreen', number: 5 },
  ],
  contacts: dentalContacts,
  hiring: dentalHiring,
});
