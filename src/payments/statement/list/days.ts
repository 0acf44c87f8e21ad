import { DateUtil } from '@/core/date';
import { EMPTY_FUTURE_STATEMENT_DATE } from '@/journeys/balances/future';
import { bankDay } from '@/journeys/source/bankDay';
import type { Ordering } from '../record/order';

const DAY = 'DD/MM/YYYY';

export const writeDay = (day: string, pattern = DAY) =>
  !day || day === EMPTY_FUTURE_STATEMENT_DATE ? 'Sem data definida' : DateUtil.format(day, pattern) || day;

/** "15 de maio, sexta" */
export const shortDayTitle = (day: string) => writeDay(day, 'DD [de] MMMM, dddd').replace('-feira', '');

/** "15 de maio, sexta", but with "Hoje" for today, and with the year if it isn't the current one. */
export function dayTitle(day: string): string {
  if (day === bankDay()) return writeDay(day, '[Hoje], DD [de] MMMM');
  return day.slice(6) === bankDay().slice(6) ? shortDayTitle(day) : writeDay(day, 'DD [de] MMMM [de] YYYY');
}

/** For example "15 DE MAIO, SEXTA-FEIRA". Sorted lists also mark today. */
export function mountHeaderTitle(day: string, ordering: Ordering): string {
  const mark = ordering !== 'default' && day === bankDay() ? ' (hoje)' : '';
  return (writeDay(day, 'DD [de] MMMM, dddd') + mark).toUpperCase();
}
