import { DateUtil, isBankingDay } from '@/core/date';
import { inLanguage } from '../translations/language';

/** "YYYY-MM-DD". These texts can be compared and sorted like dates. */
export type Day = string;

export interface Period {
  initialDate: Day;
  finalDate: Day;
}

/** Position of a day within the chosen period. */
export type DayMark = 'start' | 'middle' | 'end' | 'only';

const IS_DAY = /^\d{4}-\d{2}-\d{2}$/;

const nextDay = (day: Day): Day => DateUtil.add(day, 1, 'd');

/** The position of every day in a period. Empty if the texts aren't days. */
export function markPeriod(first?: Day, last: Day | undefined = first): Record<Day, DayMark> {
  if (!first || !last || !IS_DAY.test(first) || !IS_DAY.test(last)) return {};
  if (first === last) return { [first]: 'only' };
  const marks: Record<Day, DayMark> = { [first]: 'start' };
  for (let day = nextDay(first); day < last; day = nextDay(day)) marks[day] = 'middle';
  marks[last] = 'end';
  return marks;
}

export interface PeriodChoice extends Partial<Period> {
  /** The next tap chooses the end of the period. */
  isFinalDate?: boolean;
}

/** The first tap starts a period and the second ends it. If the second day is the earlier one, it becomes the start. */
export function pickPeriodDay({ initialDate, isFinalDate }: PeriodChoice, day: Day): PeriodChoice & Period {
  if (!isFinalDate || !initialDate || day === initialDate) return { initialDate: day, finalDate: day, isFinalDate: true };
  const [first, last] = day < initialDate ? [day, initialDate] : [initialDate, day];
  return { initialDate: first, finalDate: last, isFinalDate: false };
}

export interface DayLimits {
  minDate?: Day;
  maxDate?: Day;
  /** "and holidays" for what needs a bank that is open. */
  disableWeekend?: boolean | 'and holidays';
}

export function isDayAllowed(day: Day, { minDate, maxDate, disableWeekend }: DayLimits): boolean {
  if ((minDate && day < minDate) || (maxDate && day > maxDate)) return false;
  const date = DateUtil.newDate(day);
  if (disableWeekend === 'and holidays') return isBankingDay(date);
  return !disableWeekend || date.getDay() % 6 !== 0;
}

const PORTUGUESE = {
  monthNames: [
    'Janeiro',
    'Fevereiro',
    'Março',
    'Abril',
    'Maio',
    'Junho',
    'Julho',
    'Agosto',
    'Setembro',
    'Outubro',
    'Novembro',
    'Dezembro',
  ],
  monthNamesShort: ['Jan', 'Fev', 'Mar', 'Abr', 'Mai', 'Jun', 'Jul', 'Ago', 'Set', 'Out', 'Nov', 'Dez'],
  dayNames: ['Domingo', 'Segunda', 'Terça', 'Quarta', 'Quinta', 'Sexta', 'Sábado'],
  dayNamesShort: ['Dom', 'Seg', 'Ter', 'Qua', 'Qui', 'Sex', 'Sáb'],
  today: 'Hoje',
};

const ENGLISH: typeof PORTUGUESE = {
  monthNames: [
    'January',
    'February',
    'March',
    'April',
    'May',
    'June',
    'July',
    'August',
    'September',
    'October',
    'November',
    'December',
  ],
  monthNamesShort: ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'],
  dayNames: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
  dayNamesShort: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
  today: 'Today',
};

/** Names of months and weekdays. Weeks begin on Sunday. */
export const calendarNames = () => inLanguage(PORTUGUESE, ENGLISH);
