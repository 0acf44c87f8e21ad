import { type Cents, type Money, writeMoney } from '@/core/text';

/**
 * One payment, several in their order, such as the premiums of an insurance, or one every month without an end. Undefined if the
 * bank hasn't sent it.
 */
export type Cost = Cents | Money | readonly Cents[] | { monthly: Cents } | undefined;

/** What is paid first, in reais. */
export function firstPayment(cost: Cost): Cents | undefined {
  if (typeof cost === 'number') return cost;
  if (cost === undefined || 'cents' in cost) return undefined;
  return 'monthly' in cost ? cost.monthly : cost[0];
}

/** "12x R$ 69,92", or "1x R$ 70,03 + 11x R$ 69,91" if they aren't all the same. */
function writePayments(amounts: readonly Cents[]): string {
  const runs: { amount: Cents; count: number }[] = [];
  for (const amount of amounts) {
    const last = runs.at(-1);
    if (last?.amount === amount) last.count += 1;
    else runs.push({ amount, count: 1 });
  }
  return runs.map(({ amount, count }) => `${count}x ${writeMoney(amount)}`).join(' + ');
}

/** "R$ 120,00", "12x R$ 69,92" or "R$ 29,90 ao mês" */
export function writeCost(cost: Cost): string {
  if (cost === undefined || typeof cost === 'number' || 'cents' in cost) return writeMoney(cost);
  return 'monthly' in cost ? `${writeMoney(cost.monthly)} ao mês` : writePayments(cost);
}
