import type { Ending } from '@/journeys/order/ending';
import { type Framing, notifyUnsuitable } from './suitability';

/** Not awaited, so that an error here doesn't make a successful order look failed. */
export function afterInvesting(framing?: Framing) {
  if (framing?.framedClient === false) notifyUnsuitable(framing).catch(() => {});
}

/** Wrap every `sign` or `order` that invests, redeems or cancels with this. It takes care of what has to happen afterwards. */
export async function placeOrder<A>(ordering: Promise<Ending<A>>, framing?: Framing): Promise<Ending<A>> {
  const ending = await ordering;
  if (ending.kind === 'done') afterInvesting(framing);
  return ending;
}
