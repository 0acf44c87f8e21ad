/*
 * Decides where the reallocation of a plan begins. `reallocate` reads the plans afresh, sends a
 * plan with a pending reallocation to that one, and otherwise needs an investor profile before it
 * opens a wallet screen. `WalletParams` carries both results to that screen.
 */
import { KovBundleNavigation } from '@/core/bundles';
import type { Navigation } from '@/core/navigation';
import { alertError, run } from '@/journeys/task/run';
import { validateProfile } from '../../investments/profile/gate';
import { withCpf } from '../shared/withCpf';
import { isReallocating, planListRequest, type RelocationPlan } from './operations';

export interface WalletParams {
  selectedPlan: RelocationPlan;
  codigoPerfil: number;
}

export const findPlans = () => withCpf({}).then(planListRequest);

/** Only one reallocation is possible at a time. If there is an unfinished one, the customer is shown that. */
export async function reallocate(matricula: string, navigation: Navigation, redirectSuggested = false) {
  // Nothing more is shown if there is no list, since `run` has been given the way out.
  const plans = await run(findPlans, { leave: KovBundleNavigation.closeBundle });
  if (!plans) return;
  const selectedPlan = plans.find(({ numeroMatricula }) => numeroMatricula === matricula);
  if (!selectedPlan) return alertError('Este plano não pode ser realocado agora.');
  // This comes before the profile check, so nobody has to deal with their profile just to follow a
  // reallocation that already exists.
  if (isReallocating(selectedPlan)) {
    return navigation.navigate('FollowRealocation', { data: selectedPlan });
  }
  const profile = await validateProfile(navigation, { mayBeExpired: true });
  if (!profile) return KovBundleNavigation.closeBundle();
  const params: WalletParams = { selectedPlan, codigoPerfil: profile.codigoPerfilInvestidor };
  // Both screens take the same parameters, so the flag merely skips the current wallet.
  navigation.navigate(redirectSuggested ? 'SuggestedWallet' : 'CurrentWallet', params);
}
