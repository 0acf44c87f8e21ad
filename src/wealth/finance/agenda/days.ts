import { DateUtil } from '@/core/date';
import { useAnswer } from '@/core/query';
import type { Day } from '@/design-system/calendar';
import { firstDay, monthOf, shiftMonth, today } from '@/design-system/calendar/months';
import { type Bank, participants } from '../banks/institutions';
import { datesOf, type Period, periodAround, reachOf } from '../period/period';
import { getDatesWithEvents } from './operations';

/** The agenda always uses calendar months, even if the customer's month starts on another day. */
export const monthAround = (day: Day) => periodAround(1, day);

export function isInWindow(day: Day, now = today()): boolean {
  const { firstDay, lastDay } = reachOf(now);
  return firstDay <= day && day <= lastDay;
}

/**
 * Returns the day that an arrow selects: today in the current month, otherwise the same day of the month or its last day.
 * Undefined if the month can't be shown.
 */
export function dayInNextMonth(selected: Day, step: 1 | -1, now = today()): Day | undefined {
  const month = shiftMonth(monthOf(selected), step);
  if (!isInWindow(firstDay(month), now)) return undefined;
  if (month === monthOf(now)) return now;
  const [same, { lastDay }] = [month + selected.slice(7), monthAround(firstDay(month))];
  return [same, lastDay].sort()[0];
}

/** For past days, only today's payment slips are listed. */
export function debitsUntil(selected: Day, now = today()): { period: Period; title: string } {
  const lastDay = selected > now ? selected : now;
  const lead = lastDay === now ? 'Débitos autorizados para hoje, ' : 'Débitos autorizados de hoje até o dia ';
  return { period: { firstDay: now, lastDay }, title: lead + DateUtil.format(lastDay, 'DD/MM') };
}

export const DOT_LABEL = 'com lançamentos';

/** The days with past or scheduled entries. */
export const useDottedDays = (period: Period, banks: Bank[]) =>
  useAnswer(
    getDatesWithEvents,
    { ...datesOf(period), listaInstituicaoParticipante: participants(banks) },
    { select: ({ listaLancamento = [] }) => listaLancamento.map(({ dataTransacao }) => dataTransacao) },
  );
