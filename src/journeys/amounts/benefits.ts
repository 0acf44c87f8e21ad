/** A charge takes no more. */
export const MAX_DISCOUNTS = 3;

/** In cents. */
interface Benefits {
  /** For paying early, the earliest first. A payer gets one of them. */
  discounts: number[];
  /** Comes off on any day. */
  rebate: number;
  /** Of the charge. */
  amount: number;
}

export type BenefitProblem = 'out of order' | 'nothing left to pay';

/** Nobody may gain by paying later, and something must be left to pay. */
export function benefitProblem({ discounts, rebate, amount }: Benefits): BenefitProblem | undefined {
  if (discounts.some((discount, place) => place > 0 && discount > discounts[place - 1])) return 'out of order';
  return (discounts[0] ?? 0) + rebate < amount ? undefined : 'nothing left to pay';
}
