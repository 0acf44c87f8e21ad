import { screens } from '@/core/bundles';

export const financingBillScreens = screens({ FinancingBills: () => import('./FinancingBills') });
