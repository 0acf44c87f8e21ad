import { DateUtil } from '@/core/date';
import type { Cents } from '@/core/text';

/** The bank's limit per charge. */
export const MAX_DISCOUNTS = 3;

export interface Discount {
  /** The last day of the discount, "DD/MM/YYYY". */
  date: string;
  value: Cents;
}

/** For the bank's discounts, which can come in any order. Otherwise, a charge couldn't be changed before they are sorted by hand. */
export const earliestFirst = (discounts: Discount[]): Discount[] =>
  [...discounts].sort((one, other) => +DateUtil.newDate(one.date) - +DateUtil.newDate(other.date));

interface Benefits {
  /** Discounts for early payment, the earliest first. A payer gets only one of them. */
  discounts: Cents[];
  /** Deducted whenever the charge is paid. */
  rebate?: Cents;
  /** The charge's amount. */
  amount: Cents;
  /** Discounts must get smaller over time, so two equal ones aren't allowed either. */
  mustFall?: boolean;
}

export type BenefitProblem = 'out of order' | 'nothing left to pay';

/** The problem of each discount, or undefined. Paying later must never be cheaper, and something must be left to pay. */
export const benefitProblems = ({ discounts, rebate = 0, amount, mustFall }: Benefits): (BenefitProblem | undefined)[] =>
  (discounts.length > 0 ? discounts : [0]).map((discount, place) => {
    if (place === 0) return discount + rebate < amount ? undefined : 'nothing left to pay';
    const least = Math.min(...discounts.slice(0, place));
    return discount > least || (mustFall && discount === least) ? 'out of order' : undefined;
  });

/** A single problem for the whole list. A wrong order is reported first. */
export const benefitProblem = (benefits: Benefits) => benefitProblems(benefits).findLast(Boolean);
