import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

const HOME_MODULE = 'HomeInsurance';

export const homeModules = {
  [HOME_MODULE]: screens({
    HomeAddressScreen: () => import('./HomeAddressScreen'),
    ResidTipoImovel: questions,
    HomePlansScreen: () => import('./HomePlansScreen'),
    HomeCoversScreen: () => import('../quote/covers/CoversStep'),
    HomeOwnersScreen: questions,
    HomeContactsScreen: () => import('../quote/contacts/ContactsStep'),
    HomePhonesScreen: contactList,
    HomeEmailsScreen: contactList,
    HomeMailingAddressScreen: contactList,
    HomePaymentScreen: () => import('../quote/payment/PaymentStep'),
    HomeConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    HomeProposalScreen: () => import('./HomeProposalScreen'),
  }),
};

const HomeInsuranceQuote = (props: FlowProps) => useSaleEntry(HOME_MODULE, props);
export const homeEntries = { HomeInsuranceQuote: { screen: HomeInsuranceQuote } };
