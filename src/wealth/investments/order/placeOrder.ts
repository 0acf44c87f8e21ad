import type { Ending } from '@/journeys/order/ending';
import { refreshInvestments } from '../shared/queries';
import { type Framing, notifyUnsuitable } from './suitability';

/**
 * Goes around the `sign` or `order` of whatever invests, redeems or cancels, and does what follows it. Nothing waits for that,
 * so a follow-up that fails never makes a done order look failed.
 */
export async function placeOrder<A>(ordering: Promise<Ending<A>>, framing?: Framing): Promise<Ending<A>> {
  const ending = await ordering;
  if (ending.kind === 'done' || ending.kind === 'unknown') refreshInvestments();
  if (ending.kind === 'done' && framing?.framedClient === false) notifyUnsuitable(framing).catch(() => {});
  return ending;
}
