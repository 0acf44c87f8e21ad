import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { CreditLineCodes } from '../lines/codes';
import { trackingOf } from '../shared/events';
import { loadRules } from './operations';

export interface RenewalParams {
  codeLine?: number | string;
  /** The loan that is marked at first. */
  parcelSelected?: string;
}

/** From the list of loans, or from one of them. An account holder's loan comes with the line that would renew it. */
export async function openRenewal(navigation: Navigation, { parcelSelected, codeLine }: RenewalParams = {}) {
  if (parcelSelected && !KovUser.isNaoCorrentista()) {
    return navigation.navigate('CentralCreditAccountHolderRenovationContracts', { parcelSelected, ...trackingOf(codeLine) });
  }
  const rules = await run(() => loadRules());
  if (!rules) return;
  const line = parcelSelected ? CreditLineCodes.RENOVE_NC : rules.codeLine;
  navigation.navigate('Contracts', { parcelSelected, ...trackingOf(line) });
}
