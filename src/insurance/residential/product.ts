import { proponentContacts, saveContacts } from '../quotation/contacts';
import { quotationCovers } from '../quotation/covers';
import { openClauses } from '../quotation/documents';
import { locatorOf, type QuotationDraft } from '../quotation/draft';
import { tellHiringRefusal } from '../quotation/failures';
import { ownerPages, saveOwners } from '../quotation/object/owners';
import { questionPages, saveAnswers } from '../quotation/object/property';
import { loadQuotationPayment, savePayment } from '../quotation/payment';
import { savePlan } from '../quotation/plans/plans';
import { writeProposal } from '../quotation/proposal';
import { HiringErrors } from '../quotation/records';
import { contactSection, ownerSection, paymentSection, planSection, premiumsOf } from '../quotation/summary';
import { defineQuote } from '../quote/quote';
import { homeQuotation } from './operations';

export const homeSale = defineQuote<QuotationDraft>({
  title: 'Seguro residencial',
  steps: [
    { name: 'HomeAddressScreen', number: 1 },
    {
      name: 'ResidTipoImovel',
      number: 2,
      questions: async (draft) => questionPages(draft),
      save: (draft) => saveAnswers(homeQuotation, draft),
    },
    { name: 'HomePlansScreen', number: 3, save: (draft) => savePlan(homeQuotation, draft) },
    {
      name: 'HomeOwnersScreen',
      number: 4,
      questions: async () => ownerPages(),
      save: (draft, keep) => saveOwners(homeQuotation, draft, keep),
    },
    { name: 'HomeContactsScreen', number: 5, save: (draft, keep) => saveContacts(homeQuotation, draft, keep) },
    { name: 'HomePaymentScreen', number: 6, save: (draft) => savePayment(homeQuotation, draft) },
    { name: 'HomeConfirmationScreen', number: 7 },
  ],
  covers: quotationCovers(homeQuotation),
  contacts: proponentContacts(homeQuotation, {
    phone: 'HomePhonesScreen',
    email: 'HomeEmailsScreen',
    address: 'HomeMailingAddressScreen',
  }),
  payment: (draft) => loadQuotationPayment(homeQuotation, draft),
  hiring: {
    summary: async (draft, goTo) => [
      planSection(draft, () => goTo('HomePlansScreen')),
      ownerSection(draft, () => goTo('HomeOwnersScreen')),
      paymentSection(draft, () => goTo('HomePaymentScreen')),
      contactSection(draft, () => goTo('HomeContactsScreen')),
    ],
    openConditions: (navigation, draft) => void openClauses(homeQuotation, draft, navigation),
    action: (draft) => ({ does: 'hire', amount: premiumsOf(draft) }),
    wrongPassword: HiringErrors.SENHA_INCORRETA,
    tell: tellHiringRefusal,
    send: async (draft, password) => ({
      ...(await homeQuotation.includeSaleProposalInsuranceWithTreatmentForm(writeProposal(draft), password)),
      ...locatorOf(draft),
    }),
    result: 'HomeProposalScreen',
  },
});
