import type { Ending } from '@/journeys/order/ending';
import { refreshInvestments } from '../shared/queries';
import { type Framing, notifyUnsuitable } from './suitability';

/** Nothing waits for it, so a follow-up that fails never makes a done order look failed. */
export function afterInvesting(framing?: Framing) {
  refreshInvestments();
  if (framing?.framedClient === false) notifyUnsuitable(framing).catch(() => {});
}

/** Goes around the `sign` or `order` of whatever invests, redeems or cancels, and does what follows it. */
export async function placeOrder<A>(ordering: Promise<Ending<A>>, framing?: Framing): Promise<Ending<A>> {
  const ending = await ordering;
  if (ending.kind === 'done') afterInvesting(framing);
  if (ending.kind === 'unknown') refreshInvestments();
  return ending;
}
