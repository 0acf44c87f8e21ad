import { FeatureFlag } from '@/core/features';
import { isNo } from '@/core/text';
import { orNone } from '@/journeys/task/orNone';
import { withToken } from '../guided/access';
import { findPendingPasswords } from './operations';

const FEATURES = { PENDING_OFF: 'multPOEKovDisable' };

/** If this flag is on, the bank isn't asked and all customers create both passwords. So do those about whom it refuses to tell. */
export async function needsSixDigits() {
  if (FeatureFlag.isFeatureEnabled(FEATURES.PENDING_OFF)) return true;
  const pending = await orNone(findPendingPasswords(withToken()), () => undefined);
  return !isNo(pending?.indicadorSenhaSeisPendente);
}
