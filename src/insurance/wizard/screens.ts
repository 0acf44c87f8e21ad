import { screens } from '@/core/bundles';
import type { FlowProps } from '@/journeys/flow/flow';
import { useSaleEntry } from '../kit/useSaleEntry';

const WIZARD_MODULE = 'InsuranceWizard';

export const wizardModules = { [WIZARD_MODULE]: screens({ InsuranceWizardScreen: () => import('./InsuranceWizardScreen') }) };

const InsuranceWizardEntry = (props: FlowProps) => useSaleEntry(WIZARD_MODULE, props);
export const wizardEntry = { InsuranceWizardEntry: { screen: InsuranceWizardEntry } };
