import { DateUtil, withSlashes } from '@/core/date';

export const [DAY, ISO_DAY, DATE_FORMAT_WITH_DOTS] = ['DD/MM/YYYY', 'YYYY-MM-DD', 'DD.MM.YYYY'];

/** An empty date stays "". */
export const toIso = (day?: string) => (day ? DateUtil.formatDate(day, DAY, ISO_DAY) : '');
/** Some answers have dates that start with the day, as in the request for a new charge. */
export const fromIso = (day?: string) => (day ? DateUtil.format(withSlashes(day.slice(0, 10)), DAY) : '');

const timeOf = (day: string) => +DateUtil.convertToDateObject(day, DATE_FORMAT_WITH_DOTS);

/** Dates are "DD.MM.YYYY". Undefined unless the day is after the due date. */
export function daysAfter(due: string, day?: string): number | undefined {
  const days = day ? Math.round((timeOf(day) - timeOf(due)) / 86_400_000) : 0;
  return days > 0 ? days : undefined;
}
