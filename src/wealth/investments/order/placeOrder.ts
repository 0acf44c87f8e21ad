import type { Done } from '@/journeys/order/ending';
import { type Framing, notifyUnsuitable } from './suitability';

/** Not awaited, so that an error here doesn't make a successful order look failed. */
export function afterInvesting(framing?: Framing) {
  if (framing?.framedClient === false && !framing.isUnchecked) notifyUnsuitable(framing).catch(() => {});
}

/** Wrap every `sign` or `order` that invests, redeems or cancels with this. It takes care of what has to happen afterwards. */
export async function placeOrder<A>(ordering: Promise<Done<A> | undefined>, framing?: Framing): Promise<Done<A> | undefined> {
  const done = await ordering;
  if (done) afterInvesting(framing);
  return done;
}
