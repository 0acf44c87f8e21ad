import { checking } from '@/base/operations/checking';
import { track } from '@/core/analytics';
import { FeatureFlag } from '@/core/features';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';

/** The login button is disabled while something else is in progress, unless the bank has changed that. */
export function takesPress(): boolean {
  const isBusy = KovLoaderIndicator.isLoading || checking.getState().isCheckingOperation;
  const isTaken = !isBusy || FeatureFlag.isFeatureEnabled('ENABLE_LOGIN_ON_LOADING');
  track({ category: 'AccountSelect', action: 'CLICK', name: isTaken ? 'ENTRAR' : 'ENTRAR||BLOCKED' });
  return isTaken;
}
