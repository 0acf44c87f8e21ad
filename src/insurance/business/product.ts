import { propertyCovers } from '../property/covers';
import { ownerPages, saveOwners } from '../property/object/owners';
import { questionPages, saveAnswers } from '../property/object/property';
import { saveInstalment } from '../property/payment';
import { savePlan } from '../property/plans/plans';
import { askToLeave } from '../quote/QuoteScreen';
import { defineQuote } from '../quote/quote';
import { type BusinessDraft, businessContacts, saveProponent } from './contacts';
import { businessHiring } from './hiring';
import { insuredTypes } from './insured';
import { businessOperations } from './operations';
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
      save: (draft) => saveAnswers(businessOperations, draft),
    },
    { name: 'BusinessPlansScreen', number: 3, save: (draft) => savePlan(businessOperations, draft, setValidaty) },
    {
      name: 'BusinessOwnersScreen',
      number: 4,
      questions: async (draft) => ownerPages(insuredTypes(draft)),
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
  hiring: businessHiring,
});
