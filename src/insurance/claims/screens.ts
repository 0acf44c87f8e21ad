/*
 * Maps the names of the claim screens to functions that import them when called, so a screen's
 * code isn't loaded together with this map. Several names share one loader, because the same
 * questions step or contact list serves them all.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

/**
 * Used both as the key in `claimModules` and as the name handed to `moduleEntry`, so the two can't
 * drift apart.
 */
const CLAIM_MODULE = 'Claim';
const questions = () => import('../quote/questions/QuestionsStep');
const contactList = () => import('../quote/contacts/ContactListScreen');

export const claimModules = {
  [CLAIM_MODULE]: screensFor(['in Brazil', 'adult'], {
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

export const claimScreens = {
  /**
   * Needs a policy's `proposalId` and `product`, and `hasToken: false` if the customer comes from a screen without the phone's
   * token.
   */
  InsuranceClaim: moduleEntry(CLAIM_MODULE, claimModules[CLAIM_MODULE].ClaimEventScreen),
  ...screensFor(['in Brazil', 'adult'], { ClaimDocumentsScreen: () => import('./ClaimDocumentsScreen') }),
};
