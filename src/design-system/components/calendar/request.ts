import type { Day, DayLimits, Period } from '../../calendar';
import { isDay } from '../../calendar/months';

export type DateKind = 'default' | 'monthYear' | 'range' | 'custom' | 'customSemester' | 'customMonthYear' | 'year' | 'filter';

export interface CalendarRequest extends DayLimits {
  title?: string;
  /** Gets a day as "YYYY-MM-DD", the first one of a chosen month or year, or a period of two such days. */
  onConfirm(choice: any): void;
  /** Runs at every closing. */
  onDismiss?(): void;
  /** The day that is in sight first. */
  initialDate?: Day;
  initialSelection?: any;
  periodSelection?: boolean;
  kind?: DateKind;
  /** Lays the months one below the other. */
  scrollable?: boolean;
}

interface Rules {
  unit: 'day' | 'month' | 'year';
  isPeriod?: boolean;
  /** The longest period. */
  months?: number;
}

const kinds: Record<DateKind, Rules> = {
  default: { unit: 'day' },
  monthYear: { unit: 'month' },
  year: { unit: 'year' },
  range: { unit: 'day', isPeriod: true },
  custom: { unit: 'day', isPeriod: true },
  filter: { unit: 'day', isPeriod: true },
  customSemester: { unit: 'day', isPeriod: true, months: 6 },
  customMonthYear: { unit: 'month', isPeriod: true },
};

export function rulesOf({ kind, periodSelection }: Pick<CalendarRequest, 'kind' | 'periodSelection'>): Rules {
  const rules = kinds[kind ?? 'default'] ?? kinds.default;
  return periodSelection ? { ...rules, isPeriod: true } : rules;
}

/** A choice as the calendar keeps it. What names no existing day is none. */
export function readChoice(value: any): Partial<Period> {
  const [initialDate, finalDate = initialDate] = typeof value === 'string' ? [value] : [value?.initialDate, value?.finalDate];
  return isDay(initialDate) && isDay(finalDate) ? { initialDate, finalDate } : {};
}
