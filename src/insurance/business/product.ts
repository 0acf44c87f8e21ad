import { quotationCovers } from '../quotation/covers';
import { ownerPages, saveOwners } from '../quotation/object/owners';
import { questionPages, saveAnswers } from '../quotation/object/property';
import { saveInstalment } from '../quotation/payment';
import { savePlan } from '../quotation/plans/plans';
import { askToLeave } from '../quote/QuoteScreen';
import { defineQuote } from '../quote/quote';
import { type BusinessDraft, businessContacts, saveProponent } from './contacts';
import { businessHiring } from './hiring';
import { insuredTypes } from './insured';
import { businessQuotation } from './operations';
import { loadBusinessPayment } from './payment';
import { TagNames } from './tags';
import { setValidaty } from './validity';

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
      save: (draft) => saveAnswers(businessQuotation, draft),
    },
    { name: 'BusinessPlansScreen', number: 3, save: (draft) => savePlan(businessQuotation, draft, setValidaty) },
    {
      name: 'BusinessOwnersScreen',
      number: 4,
      questions: async (draft) => ownerPages(insuredTypes(draft)),
      save: (draft, keep) => saveOwners(businessQuotation, draft, keep, insuredTypes(draft)),
    },
    {
      name: 'BusinessPaymentScreen',
      number: 5,
      tag: TagNames.kovSegEmpresarialBTMPagamentoAvancar,
      save: (draft) => saveInstalment(businessQuotation, draft),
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
    ...quotationCovers(businessQuotation, TagNames.kovSegEmpresarialBTMAjusteAvancar),
    failureScreen: 'ErrorScreen',
  },
  contacts: businessContacts,
  payment: loadBusinessPayment,
  hiring: businessHiring,
});
