import { DateUtil } from '@/core/date';

const DAY = 86_400_000;
const WEEKDAYS = ['Domingo', 'Segunda-feira', 'Terça-feira', 'Quarta-feira', 'Quinta-feira', 'Sexta-feira', 'Sábado'];

// biome-ignore lint/plugin: customers know from their own clock when they wrote something
const onPhone = (time: number) => new Date(time);

export const isSameDay = (a: number, b: number) => DateUtil.isSameDate(onPhone(a), onPhone(b));

export const timeOfDay = (time: number) => DateUtil.format(onPhone(time), 'HH:mm');

/** The heading above the first message of a day. */
export function getDayOfWeek(time: number, now = Date.now()): string {
  if (!(time > 0)) return '';
  if (isSameDay(time, now)) return 'Hoje';
  if (isSameDay(time, now - DAY)) return 'Ontem';
  const date = onPhone(time);
  if (Math.floor((now - time) / DAY) <= 7) return WEEKDAYS[date.getDay()];
  return DateUtil.format(date, 'D [de] MMMM [de] YYYY');
}

/** Date and time for screen readers: "05 de março de 2026 às 14:30". */
export const getDateFormatted = (time: number) => DateUtil.format(onPhone(time), 'DD [de] MMMM [de] YYYY [às] HH:mm');

/** The time if it was today, otherwise the date. */
export const formatTimestamp = (time: number, now = Date.now()) =>
  isSameDay(time, now) ? timeOfDay(time) : DateUtil.format(onPhone(time));
