import { Money } from '@/core/text';
import type { Plan } from '../records';

/** In percent of the credit. Where it took more to win, only the draw is promising. */
const HIGHEST_BID = 50;

/** Where a bid may win: the lowest winning bid first, then the lowest instalment. Last come groups that nobody has won by a bid yet. */
export const bidPlans = (plans: Plan[], ceiling = HIGHEST_BID): Plan[] =>
  plans
    .filter((plan) => plan.lanceDisponivel && plan.percentualMenorLanceContemplacao <= ceiling)
    .sort((one, other) => {
      const [bid, otherBid] = [one, other].map((plan) => plan.percentualMenorLanceContemplacao || Number.POSITIVE_INFINITY);
      return bid === otherBid ? one.valorParcela - other.valorParcela : bid - otherBid;
    });

/** The plans that fit into the customer's month. Without a value all do. */
export function offeredPlans(plans: Plan[], parcelValue: number) {
  const fitting = plans.filter(({ valorParcela }) => !parcelValue || Money.cents(valorParcela) <= parcelValue);
  const plansLance = bidPlans(fitting);
  return { plansLance, plansSorteio: fitting.filter((plan) => !plansLance.includes(plan)) };
}
