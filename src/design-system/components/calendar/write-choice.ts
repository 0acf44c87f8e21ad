import { DateUtil } from '@/core/date';
import { calendarNames, type Day, type Period } from '../../calendar';
import type { Month } from '../../calendar/months';
import { inLanguage } from '../../translations/language';

export function monthTitle(month: Month): string {
  const name = calendarNames().monthNames[Number(month.slice(5, 7)) - 1];
  return name + inLanguage(' de ', ' ') + month.slice(0, 4);
}

/** In English the month is written as a word, because Americans would read 5/3 as the 3rd of May. */
const inWords = (day: Day) =>
  `${calendarNames().monthNamesShort[Number(day.slice(5, 7)) - 1]} ${Number(day.slice(8, 10))}, ${day.slice(0, 4)}`;

const written = {
  day: (day: Day) => inLanguage(DateUtil.format(day), inWords(day)),
  month: monthTitle,
  year: (day: Day) => day.slice(0, 4),
};

/** The choice as text. "" if nothing is chosen. */
export function writeChoice({ initialDate, finalDate }: Partial<Period>, unit: keyof typeof written): string {
  if (!initialDate || !finalDate) return '';
  const [first, last] = [initialDate, finalDate].map(written[unit]);
  return first === last ? first : `${first} ${inLanguage('a', 'to')} ${last}`;
}
