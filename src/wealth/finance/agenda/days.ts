import { DateUtil } from '@/core/date';
import type { Day } from '@/design-system/calendar';
import { firstDay, monthOf, shiftMonth } from '@/design-system/calendar/months';
import { type Bank, participants } from '../banks/institutions';
import { datesOf, type Period, periodAround, reachOf, today } from '../period/period';
import { useFigures } from '../shared/cache';
import { getDatesWithEvents } from './operations';

/** The agenda's months are the calendar's, whatever the customer's reference day. */
export const monthAround = (day: Day) => periodAround(1, day);

export function isInWindow(day: Day, now = today()): boolean {
  const { firstDay, lastDay } = reachOf(now);
  return firstDay <= day && day <= lastDay;
}

/** What an arrow selects: today in the current month, else the same day or the last there is. Nothing beyond the window. */
export function dayInNextMonth(selected: Day, step: 1 | -1, now = today()): Day | undefined {
  const month = shiftMonth(monthOf(selected), step);
  if (!isInWindow(firstDay(month), now)) return undefined;
  if (month === monthOf(now)) return now;
  const [same, { lastDay }] = [month + selected.slice(7), monthAround(firstDay(month))];
  return [same, lastDay].sort()[0];
}

/** Slips are listed from today to the selected day, where that is still to come. */
export function debitsUntil(selected: Day, now = today()): { period: Period; title: string } {
  const lastDay = selected > now ? selected : now;
  const lead = lastDay === now ? 'Débitos autorizados para hoje, ' : 'Débitos autorizados de hoje até o dia ';
  return { period: { firstDay: now, lastDay }, title: lead + DateUtil.format(lastDay, 'DD/MM') };
}

export const DOT_LABEL = 'com lançamentos';

/** The days that have entries, made or scheduled. */
export const useDottedDays = (period: Period, banks: Bank[]) =>
  useFigures('days with entries', [period, banks], async () => {
    const answer = await getDatesWithEvents({ ...datesOf(period), listaInstituicaoParticipante: participants(banks) });
    return (answer.listaLancamento ?? []).map(({ dataTransacao }) => dataTransacao);
  });
