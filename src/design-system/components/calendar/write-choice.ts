import { DateUtil } from '@/core/date';
import { CALENDAR_NAMES, type Day, type Period } from '../../calendar';
import type { Month } from '../../calendar/months';

export const monthTitle = (month: Month) => `${CALENDAR_NAMES.monthNames[Number(month.slice(5, 7)) - 1]} de ${month.slice(0, 4)}`;

const written = {
  day: (day: Day) => DateUtil.format(day, 'DD/MM/YYYY'),
  month: monthTitle,
  year: (day: Day) => day.slice(0, 4),
};

/** A choice as the customer reads it, "" when there is none. */
export function writeChoice({ initialDate, finalDate }: Partial<Period>, unit: keyof typeof written): string {
  if (!initialDate || !finalDate) return '';
  const [first, last] = [initialDate, finalDate].map(written[unit]);
  return first === last ? first : `${first} a ${last}`;
}
