import type { Navigation } from '@/core/navigation';
import { order } from '@/journeys/order/order';
import { sign } from '@/journeys/order/sign';
import { goBackToKeys } from './navigation';

/** If the outcome is unknown, the customer can check it in the list of keys. */
const otherwise = (navigation: Navigation) => ({ leave: () => goBackToKeys(navigation) });

/**
 * Changes a key with the customer's password. Returns undefined if that didn't work, in which case the customer has been told.
 */
export const signKeyChange = async <A extends object, P extends object>(
  signature: Parameters<typeof sign<A, P>>[0],
  navigation: Navigation,
) => (await sign({ ...otherwise(navigation), ...signature }))?.answer;

/** The same for changes without a password. */
export const orderKeyChange = async (send: () => Promise<object>, navigation: Navigation) =>
  (await order({ ...otherwise(navigation), send }))?.answer;
