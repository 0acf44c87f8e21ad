import type { Navigation } from '@/core/navigation';
import { optional } from '@/core/query';
import { KovUser } from '@/core/user';
import { run } from '@/journeys/task/run';
import { CreditLineCodes } from '../lines/codes';
import { trackingOf } from '../shared/events';
import { loadRules } from './operations';

export interface RenewalParams {
  codeLine?: number | string;
  /** The loan that is selected at first. */
  parcelSelected?: string;
}

/**
 * Opens the renewal from the list of loans, or from a single loan. For account holders, a single loan comes with the line that
 * can renew it.
 */
export async function openRenewal(navigation: Navigation, { parcelSelected, codeLine }: RenewalParams = {}) {
  if (parcelSelected && !KovUser.isNaoCorrentista()) {
    return navigation.navigate('CentralCreditAccountHolderRenovationContracts', { parcelSelected, ...trackingOf(codeLine) });
  }
  // The rules only tell which line is selected at first.
  const asked = await run(async () => ({ rules: await optional(loadRules()) }));
  if (!asked) return;
  const line = parcelSelected ? CreditLineCodes.RENOVE_NC : asked.rules?.codeLine;
  navigation.navigate('Contracts', { parcelSelected, ...trackingOf(line) });
}
