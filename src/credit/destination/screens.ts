import { screens } from '@/core/bundles';

const account = () => import('./CreditDestinationAccountScreen');

export const destinationScreens = screens({ CreditDestinationAccount: account, AccessibilityModalitiesBankData: account });
