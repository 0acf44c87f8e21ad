/*
 * Registers the endorsement screens, each behind an import that runs when the screen is needed,
 * and all under the same two conditions. Changing life beneficiaries takes several screens, so
 * these form a module of their own, and `LifeBeneficiariesEndorsement` is the entry that opens it
 * at its first screen.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

/**
 * Serves both as the key of the module and as the name given to its entry, which have to agree.
 */
const BENEFICIARIES_MODULE = 'LifeBeneficiaries';

export const endorsementModules = {
  [BENEFICIARIES_MODULE]: screensFor(['in Brazil', 'adult'], {
    PolicyBeneficiariesScreen: () => import('./beneficiaries/PolicyBeneficiariesScreen'),
    // The steps for shares, beneficiary and confirmation are the ones used when hiring, so a
    // change to them affects both journeys.
    PolicySharesScreen: () => import('../quote/beneficiaries/SharesStep'),
    BeneficiaryScreen: () => import('../quote/beneficiaries/BeneficiaryScreen'),
    PolicyBeneficiariesConfirmation: () => import('../quote/hiring/ConfirmationStep'),
    BeneficiariesChangedScreen: () => import('./beneficiaries/BeneficiariesChangedScreen'),
  }),
};

export const endorsementScreens = {
  ...screensFor(['in Brazil', 'adult'], {
    EndorsementMenuScreen: () => import('./EndorsementMenuScreen'),
    PolicyDataScreen: () => import('./data/PolicyDataScreen'),
    PolicyContactScreen: () => import('./data/PolicyContactScreen'),
    PeriodicityScreen: () => import('./PeriodicityScreen'),
    InsurancePaymentMethodScreen: () => import('./payment/InsurancePaymentMethodScreen'),
    InsuredPartiesScreen: () => import('./beneficiaries/InsuredPartiesScreen'),
    InsuranceCancellationScreen: () => import('./cancellation/InsuranceCancellationScreen'),
    LifeCancellationScreen: () => import('./cancellation/LifeCancellationScreen'),
  }),
  LifeBeneficiariesEndorsement: moduleEntry(
    BENEFICIARIES_MODULE,
    endorsementModules[BENEFICIARIES_MODULE].PolicyBeneficiariesScreen,
  ),
};
