import { DateUtil } from '@/core/date';
import { CALENDAR_NAMES, type Day } from '@/design-system/calendar';
import { writeReais } from '@/journeys/amounts/writeReais';
import { today } from '../period/period';

/** "+ R$ 10,00" or "- R$ 10,00" */
export const withSign = (cents: number) => `${cents > 0 ? '+ ' : ''}${writeReais(cents)}`;

/** "Hoje", "Ontem", "Sexta, 18 de dezembro"; in another year, with it. */
export function getSectionNameFromDate(day: Day, now = today()): string {
  if (day === now) return 'Hoje';
  if (day === DateUtil.add(now, -1, 'd')) return 'Ontem';
  const weekday = CALENDAR_NAMES.dayNames[DateUtil.newDate(day).getDay()];
  const year = day.slice(0, 4) === now.slice(0, 4) ? '' : ` de ${day.slice(0, 4)}`;
  return `${weekday}, ${Number(day.slice(8))} de ${DateUtil.getMonthName(day)}${year}`;
}
