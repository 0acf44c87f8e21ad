import { FeatureFlag } from '@/core/features';
import { withToken } from '../guided/access';
import { findPendingPasswords } from './operations';

const FEATURES = { PENDING_OFF: 'multPOEKovDisable' };

/** If this flag is on, the bank isn't asked and all customers create both passwords. */
export async function needsSixDigits() {
  if (FeatureFlag.isFeatureEnabled(FEATURES.PENDING_OFF)) return true;
  return (await findPendingPasswords(withToken())).indicadorSenhaSeisPendente !== 'N';
}
