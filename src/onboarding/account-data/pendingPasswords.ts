import { FeatureFlag } from '@/core/features';
import { optional } from '@/core/query';
import { isNo } from '@/core/text';
import { withToken } from '../guided/access';
import { findPendingPasswords } from './operations';

const FEATURES = { PENDING_OFF: 'multPOEKovDisable' };

/** If this flag is on, the bank isn't asked and all customers create both passwords. So do those about whom it doesn't tell. */
export async function needsSixDigits() {
  if (FeatureFlag.isFeatureEnabled(FEATURES.PENDING_OFF)) return true;
  const pending = await optional(findPendingPasswords(withToken()));
  return !isNo(pending?.indicadorSenhaSeisPendente);
}
