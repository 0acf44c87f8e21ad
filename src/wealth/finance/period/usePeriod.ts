import { useMemo, useState } from 'react';
import { useAnswer } from '@/core/query';
import { today } from '@/design-system/calendar/months';
import { getFinancialDay } from '@/journeys/balances';
import { isCurrent, monthsOnOffer, type Period, periodsOf } from './period';

/** The day on which the customer's month begins. Undefined until it has loaded. If that fails, calendar months are used. */
export const findReferenceDay = () => getFinancialDay(1);
const useReferenceDay = () => useAnswer(findReferenceDay).data;

export interface PeriodRules {
  /** The number of months, including the current one. Defaults to all that are available. */
  past?: number;
  /** The number of future months. */
  ahead?: number;
  /** The customer can also choose a range of days. */
  hasRange?: boolean;
  /** Ends the current calendar month today. */
  endsToday?: boolean;
  /** The initial choice, instead of the current month. */
  initial?: ChosenPeriod;
}

/** What the customer has chosen: a whole month, or a range of days. */
export interface ChosenPeriod extends Period {
  isCustom: boolean;
}

export interface PeriodChoice {
  referenceDay: number;
  /** Oldest first. */
  months: Period[];
  chosen: ChosenPeriod;
  /** The part of it that is shown. */
  period: Period;
  /** Without a choice, returns to the current month. */
  choose(choice?: ChosenPeriod): void;
}

export function usePeriod({ past, ahead, endsToday, initial }: PeriodRules = {}): PeriodChoice | undefined {
  const referenceDay = useReferenceDay();
  const [wanted, choose] = useState(initial);
  const now = today();
  return useMemo(() => {
    if (referenceDay === undefined) return undefined;
    const months = periodsOf(referenceDay, monthsOnOffer(past, now), ahead, now);
    // If the customer changes the day on which months begin, the chosen month may no longer exist.
    const month = months.find(({ firstDay }) => firstDay === wanted?.firstDay) ?? months.find((each) => isCurrent(each, now));
    const chosen = wanted?.isCustom ? wanted : { ...(month as Period), isCustom: false };
    const isCut = endsToday && referenceDay === 1 && !chosen.isCustom && isCurrent(chosen, now);
    return { referenceDay, months, chosen, choose, period: { firstDay: chosen.firstDay, lastDay: isCut ? now : chosen.lastDay } };
  }, [referenceDay, wanted, past, ahead, endsToday, now]);
}
