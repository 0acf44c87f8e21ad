import { screens } from '@/core/bundles';

export const monthlyStatementScreens = screens({ MonthlyAccountStatement: () => import('./MonthlyAccountStatement') });
