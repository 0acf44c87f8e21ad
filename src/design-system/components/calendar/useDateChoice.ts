/*
 * Keeps the choice behind a calendar and reports it on confirmation. The opening value is checked
 * once, pick replaces or extends the choice, and confirm passes it on in the shape that the kind
 * of request calls for.
 */
import { useCallback, useState } from 'react';
import { DateUtil } from '@/core/date';
import { type Day, isDayAllowed, type PeriodChoice, pickPeriodDay } from '../../calendar';
import { type CalendarRequest, readChoice, rulesOf } from './request';

/** Keeps the customer's choice, following the rules for days, months or periods. */
export function useDateChoice(request: CalendarRequest) {
  const { unit, isPeriod, months } = rulesOf(request);
  const [choice, setChoice] = useState<PeriodChoice>(() => {
    const given = readChoice(request.initialSelection);
    // For example yesterday, if the screen has been open since then.
    const isRefused = unit === 'day' && Object.values(given).some((day) => !isDayAllowed(day, request));
    // The initialiser runs only on the first render, so a later change of initialSelection has no
    // effect here.
    return isRefused ? {} : given;
  });

  const pick = useCallback(
    (day: Day) =>
      setChoice((current) => {
        if (!isPeriod) return { initialDate: day, finalDate: day };
        const next = pickPeriodDay(current, day);
        // With 6 months and a start on 2024-01-10, 2024-07-10 still fits, while 2024-07-11 starts
        // a new period on that day.
        const isTooLong = months && next.finalDate > DateUtil.add(next.initialDate, months, 'M');
        return isTooLong ? pickPeriodDay({}, day) : next;
      }),
    [isPeriod, months],
  );

  function confirm() {
    const { initialDate, finalDate } = choice;
    // After the first tap of a period the end may still be open, so nothing is reported until both
    // days exist.
    if (!initialDate || !finalDate) return;
    if (!isPeriod) request.onConfirm(initialDate);
    else request.onConfirm({ initialDate, finalDate: unit === 'month' ? DateUtil.lastDayOfMonth(finalDate) : finalDate });
  }

  return { choice, pick, confirm };
}
