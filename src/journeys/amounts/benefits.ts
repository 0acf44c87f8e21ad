/** A charge takes no more. */
export const MAX_DISCOUNTS = 3;

export interface Discount {
  /** The last day on which it holds, "DD/MM/YYYY". */
  date: string;
  /** In cents. */
  value: number;
}

/** In cents. */
interface Benefits {
  /** For paying early, the earliest first. A payer gets one of them. */
  discounts: number[];
  /** Comes off on any day. */
  rebate?: number;
  /** Of the charge. */
  amount: number;
  /** Two equal discounts are out of order too. */
  mustFall?: boolean;
}

export type BenefitProblem = 'out of order' | 'nothing left to pay';

/** What is wrong with the discount at each place. Nobody may gain by paying later, and something must be left to pay. */
export const benefitProblems = ({ discounts, rebate = 0, amount, mustFall }: Benefits): (BenefitProblem | undefined)[] =>
  (discounts.length > 0 ? discounts : [0]).map((discount, place) => {
    if (place === 0) return discount + rebate < amount ? undefined : 'nothing left to pay';
    const least = Math.min(...discounts.slice(0, place));
    return discount > least || (mustFall && discount === least) ? 'out of order' : undefined;
  });

/** One for all of them: the order is told first. */
export const benefitProblem = (benefits: Benefits) => benefitProblems(benefits).findLast(Boolean);
