/*
 * Registers the wizard as a module with a single screen, since the steps within it come from the
 * served description.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const WIZARD_MODULE = 'InsuranceWizard';

export const wizardModules = {
  [WIZARD_MODULE]: screensFor(['in Brazil', 'adult'], { InsuranceWizardScreen: () => import('./InsuranceWizardScreen') }),
};

export const wizardEntry = {
  InsuranceWizardEntry: moduleEntry(WIZARD_MODULE, wizardModules[WIZARD_MODULE].InsuranceWizardScreen),
};
