import { screens } from '@/core/bundles';

export const benefitScreens = screens({ InsuranceBenefitsScreen: () => import('./InsuranceBenefitsScreen') });
