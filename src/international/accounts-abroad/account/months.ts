import { DateUtil } from '@/core/date';
import { firstDay, type Month, shiftMonth } from '@/design-system/calendar/months';

const TABS = 12;

/** The months that can be selected: one year up to the current month at the branch. */
export function opcoesMeses(dataAtualAgencia: number): Month[] {
  const current = DateUtil.format(dataAtualAgencia, 'YYYY-MM');
  return Array.from({ length: TABS }, (_, index) => shiftMonth(current, index + 1 - TABS));
}

/** "20260731" */
const formatarData = (date: Date) => DateUtil.format(date, 'YYYYMMDD');

/**
 * The first and last day of the month. The current month ends one day after the branch's date, because it may already be tomorrow
 * elsewhere.
 */
export function periodOfMonth(month: Month, dataAtualAgencia: number) {
  const first = DateUtil.newDate(firstDay(month));
  const last = DateUtil.newDate(DateUtil.lastDayOfMonth(firstDay(month)));
  const today = DateUtil.newDate(dataAtualAgencia);
  return { dataInicio: formatarData(first), dataFim: formatarData(last > today ? DateUtil.addDays(today, 1) : last) };
}

/** "mai", or "dez/25" if it isn't the current year. */
export function monthLabel(month: Month, idioma: string, current: Month) {
  const name = new Intl.DateTimeFormat(idioma, { month: 'short' }).format(DateUtil.newDate(firstDay(month))).replace('.', '');
  const [year] = month.split('-');
  return (current.startsWith(year) ? name : `${name}/${year.slice(2)}`).toUpperCase();
}
export const monthName = (month: Month, idioma: string) =>
  new Intl.DateTimeFormat(idioma, { month: 'long', year: 'numeric' }).format(DateUtil.newDate(firstDay(month)));
