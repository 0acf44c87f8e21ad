import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { validateProfile } from '../../investments/profile/gate';
import { financeClick } from '../shared/tracking';

/** To the goals of all groups, for a first plan or a new one. */
export const redoPlanning = (navigation: Navigation) => navigation.navigate('PlanningSetup');

export function openLoanOptions() {
  financeClick('PLANEJAMENTO||VER_EMPRESTIMOS');
  void KovBundleNavigation.openBundle(BUNDLES.CREDITO, 'MyLoans', { params: { screen: 'CentralCreditAccountHolderLoanOptions' } });
}

/** What is saved for a goal is invested, so the investor's profile comes first. */
export async function createGoal(navigation: Navigation) {
  if (!(await validateProfile(navigation, { typeCall: 'GOALS', hideDismiss: true }))) return;
  navigation.navigate('GoalCreateScene', { selectedIndex: 0, screenID: 'METAS', comingFromWidget: true });
}
