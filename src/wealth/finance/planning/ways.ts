import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { financeClick } from '../shared/tracking';

/** Opens the form with the goals of all groups, for a first budget or a new one. */
export const redoPlanning = (navigation: Navigation) => navigation.navigate('PlanningSetup');

export function openLoanOptions() {
  financeClick('PLANEJAMENTO||VER_EMPRESTIMOS');
  KovBundleNavigation.openBundle(BUNDLES.CREDITO, 'MyLoans', { params: { screen: 'CentralCreditAccountHolderLoanOptions' } });
}
