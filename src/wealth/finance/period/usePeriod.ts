import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { JUST_NOW, queryClient } from '@/core/query';
import { getFinancialDay } from '@/journeys/balances';
import { DAY_KEY } from '../shared/cache';
import { isCurrent, monthsOnOffer, type Period, periodsOf, today } from './period';

/** The day on which the customer's month begins. Absent until it is read; where it can't be, months are the calendar's. */
const dayQuery = { queryKey: DAY_KEY, queryFn: () => getFinancialDay(1), staleTime: JUST_NOW };
const useReferenceDay = () => useQuery(dayQuery, queryClient).data;

/** Without that day a screen with periods has nothing to show. */
export const askForPeriods = () => queryClient.prefetchQuery(dayQuery);

export interface PeriodRules {
  /** So many months, the current one among them. Absent: all that the manager has. */
  past?: number;
  /** So many months that are still to come. */
  ahead?: number;
  /** The customer may also choose any two days. */
  hasRange?: boolean;
  /** The current month of the calendar ends today. */
  endsToday?: boolean;
  /** Shown at first, in place of the current month. */
  initial?: Choice;
}

/** What the customer has chosen: a whole month, or days of their own. */
export interface Choice extends Period {
  isCustom: boolean;
}

export interface PeriodChoice {
  referenceDay: number;
  /** From the oldest to the newest. */
  months: Period[];
  chosen: Choice;
  /** What is shown of it. */
  period: Period;
  /** Nothing: back to the current month. */
  choose(choice?: Choice): void;
}

export function usePeriod({ past, ahead, endsToday, initial }: PeriodRules = {}): PeriodChoice | undefined {
  const referenceDay = useReferenceDay();
  const [wanted, choose] = useState(initial);
  const now = today();
  return useMemo(() => {
    if (referenceDay === undefined) return undefined;
    const months = periodsOf(referenceDay, monthsOnOffer(past, now), ahead, now);
    // Under another reference day the month that was chosen exists no more.
    const month = months.find(({ firstDay }) => firstDay === wanted?.firstDay) ?? months.find((each) => isCurrent(each, now));
    const chosen = wanted?.isCustom ? wanted : { ...(month as Period), isCustom: false };
    const isCut = endsToday && referenceDay === 1 && !chosen.isCustom && isCurrent(chosen, now);
    return { referenceDay, months, chosen, choose, period: { firstDay: chosen.firstDay, lastDay: isCut ? now : chosen.lastDay } };
  }, [referenceDay, wanted, past, ahead, endsToday, now]);
}
