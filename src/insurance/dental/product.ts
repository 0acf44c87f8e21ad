import { defineQuote } from '../quote/quote';
import { dentalContacts, saveResponsible } from './contacts';
import type { DentalDraft } from './draft';
import { tellDentalFailure } from './failures';
import { dentalHiring } from './hiring';
import { createProposal, ensureCold, numberOf } from './proposal/proposal';

async function checkCold(draft: DentalDraft) {
  await ensureCold(numberOf(draft));
  return undefined;
}

export const dentalSale = defineQuote<DentalDraft>({
  title: 'Plano dental',
  tellFailure: tellDentalFailure,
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
