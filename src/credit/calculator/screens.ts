import { screens } from '@/core/bundles';

export const calculatorScreens = screens({ CdcCalculator: () => import('./CdcCalculator') });
