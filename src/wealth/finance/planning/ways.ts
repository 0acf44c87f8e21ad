import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { type Navigation, screenRecord } from '@/core/navigation';
import { canOpen } from '@/journeys/entries';
import { financeClick } from '../shared/tracking';

/** Opens the form with the goals of all categories, for a first budget or a new one. */
export const redoPlanning = (navigation: Navigation) => navigation.navigate('PlanningSetup');

/** Young customers, for example, can't take out loans. */
export const hasLoanOptions = () =>
  canOpen({ ...screenRecord('CentralCreditAccountHolderLoanOptions'), targetBundle: BUNDLES.CREDITO });

export function openLoanOptions() {
  financeClick('PLANEJAMENTO||VER_EMPRESTIMOS');
  KovBundleNavigation.openBundle(BUNDLES.CREDITO, 'MyLoans', { params: { screen: 'CentralCreditAccountHolderLoanOptions' } });
}
