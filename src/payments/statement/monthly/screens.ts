/*
 * Registers the monthly statement screen, which is imported only when it's needed.
 */
import { screensFor } from '@/core/bundles';

export const monthlyStatementScreens = screensFor(['account'], {
  MonthlyAccountStatement: () => import('./MonthlyAccountStatement'),
});
