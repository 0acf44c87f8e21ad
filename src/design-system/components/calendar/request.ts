import type { Day, DayLimits, Period } from '../../calendar';
import { isDay } from '../../calendar/months';

export type DateKind = 'default' | 'monthYear' | 'range' | 'custom' | 'customSemester' | 'customMonthYear' | 'year' | 'filter';

export interface CalendarRequest extends DayLimits {
  title?: string;
  /** Called with "YYYY-MM-DD". For a month or year that is its first day, for a period an object with two such days. */
  onConfirm(choice: any): void;
  /** Called whenever the sheet closes, with or without a choice. */
  onDismiss?(): void;
  initialDate?: Day;
  initialSelection?: any;
  periodSelection?: boolean;
  kind?: DateKind;
  /** Shows the months as one long list. */
  scrollable?: boolean;
}

interface Rules {
  unit: 'day' | 'month' | 'year';
  isPeriod?: boolean;
  /** Maximum length of a period, in months. */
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

/** Reads the value in the calendar's format. Texts that aren't days are ignored. */
export function readChoice(value: any): Partial<Period> {
  const [initialDate, finalDate = initialDate] = typeof value === 'string' ? [value] : [value?.initialDate, value?.finalDate];
  return isDay(initialDate) && isDay(finalDate) ? { initialDate, finalDate } : {};
}
