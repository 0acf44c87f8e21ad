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

/** From the list of loans, or from one of them. */
export async function openRenewal(navigation: Navigation, { parcelSelected, codeLine }: RenewalParams = {}) {
  if (!KovUser.isNaoCorrentista()) {
    return navigation.navigate('CentralCreditAccountHolderRenovationContracts', { parcelSelected, ...trackingOf(codeLine) });
  }
  const rules = await run(() => loadRules());
  if (rules)
    navigation.navigate('Contracts', {
      parcelSelected,
      ...trackingOf(parcelSelected ? CreditLineCodes.RENOVE_NC : rules.codeLine),
    });
}
