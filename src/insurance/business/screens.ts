import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

const BUSINESS_MODULE = 'BusinessInsurance';

export const businessModules = {
  [BUSINESS_MODULE]: screens({
    BusinessAddressScreen: () => import('./BusinessAddressScreen'),
    BusinessPropertyScreen: questions,
    BusinessPlansScreen: () => import('./BusinessPlansScreen'),
    BusinessCoversScreen: () => import('../quote/covers/CoversStep'),
    ErrorScreen: () => import('./ErrorScreen'),
    BusinessOwnersScreen: questions,
    BusinessPaymentScreen: () => import('../quote/payment/PaymentStep'),
    ProponentContactScreen: () => import('../quote/contacts/ContactsStep'),
    SelectPhoneScreen: contactList,
    SelectEmailScreen: contactList,
    SelectAddressScreen: contactList,
    ConfirmInformationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ProposalReceivedScreen: () => import('./ProposalReceivedScreen'),
  }),
};

const BusinessInsuranceQuote = (props: FlowProps) => useSaleEntry(BUSINESS_MODULE, props);
export const businessEntry = { BusinessInsuranceQuote: { screen: BusinessInsuranceQuote } };
