import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const CLAIM_MODULE = 'Claim';
const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

export const claimModules = {
  [CLAIM_MODULE]: screens({
    ClaimEventScreen: () => import('./ClaimEventScreen'),
    ClaimGoodsScreen: questions,
    ClaimModelScreen: questions,
    ClaimQuantityScreen: () => import('./ClaimQuantityScreen'),
    ClaimQuestionsScreen: questions,
    ClaimVisitScreen: questions,
    ClaimContactsScreen: () => import('../quote/contacts/ContactsStep'),
    ClaimPhonesScreen: contactList,
    ClaimEmailsScreen: contactList,
    ClaimConfirmationScreen: () => import('../quote/hiring/ConfirmationStep'),
    ClaimGivenScreen: () => import('../requests/RequestedScreen'),
  }),
};

/** Gets the `proposalId` and `product` of a policy, and `hasToken: false` from who comes without the phone's token. */
const InsuranceClaim = (props: FlowProps) => useSaleEntry(CLAIM_MODULE, props);

export const claimScreens = {
  InsuranceClaim: { screen: InsuranceClaim },
  ...screens({ ClaimDocumentsScreen: () => import('./ClaimDocumentsScreen') }),
};
