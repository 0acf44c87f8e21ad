import { checking } from '@/base/operations/checking';
import { track } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import { kit } from '@/core/ports';

/** The login button is disabled while something else is in progress, unless the bank has changed that. */
export function takesPress(): boolean {
  const isBusy = kit().KovLoaderIndicator.isLoading || checking.getState().isCheckingOperation;
  const isTaken = !isBusy || FeatureFlag.isFeatureEnabled('ENABLE_LOGIN_ON_LOADING');
  track({ category: 'AccountSelect', action: 'CLICK', name: isTaken ? 'ENTRAR' : 'ENTRAR||BLOCKED' });
  return isTaken;
}
