import { type Cents, Money } from '@/core/text';
import type { Plan } from '../records';

/** In per cent of the credit. In groups that need higher bids, customers had better rely on the draw. */
const HIGHEST_BID = 50;

/**
 * Groups where a bid has a chance: lowest winning bid first, then lowest instalment. Groups that have never been won by a bid
 * come last.
 */
export const bidPlans = (plans: Plan[], ceiling = HIGHEST_BID): Plan[] =>
  plans
    .filter((plan) => plan.lanceDisponivel && plan.percentualMenorLanceContemplacao <= ceiling)
    .sort((one, other) => {
      const [bid, otherBid] = [one, other].map((plan) => plan.percentualMenorLanceContemplacao || Number.POSITIVE_INFINITY);
      return bid === otherBid ? one.valorParcela - other.valorParcela : bid - otherBid;
    });

/** The plans with an instalment that the customer can afford. Without a value, all plans. */
export function offeredPlans(plans: Plan[], parcelValue: Cents) {
  const fitting = plans.filter(({ valorParcela }) => !parcelValue || Money.cents(valorParcela) <= parcelValue);
  const plansLance = bidPlans(fitting);
  return { plansLance, plansSorteio: fitting.filter((plan) => !plansLance.includes(plan)) };
}
