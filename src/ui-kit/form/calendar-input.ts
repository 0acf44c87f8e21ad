import { DateUtil } from '@/core/date';
import type { Day } from '@/design-system/calendar';

export const MODE = { DEFAULT: 'default', TWO_DATES: 'twoDates' } as const;
export const OPEN_MODE = { DEFAULT: 'default', SCREEN: 'screen' } as const;
export const PICKERS_ID = { PICKER_1: 'picker1', PICKER_2: 'picker2' } as const;
export const FORM_PARAMS = { INITIAL_DATE: 'dataInicial', FINAL_DATE: 'dataFinal' } as const;
export const DATE_FORMATS = { DD_MM_AAAA: 'DD/MM/YYYY', YYYY_MM_DD: 'YYYY-MM-DD' } as const;

/** Passed to the calendar, or to the screen that shows one. */
export interface CalendarInput {
  initialDate?: Day;
  finalDate?: Day;
  /** The box that was pressed, by default the first. */
  calendarOpener?: 'picker1' | 'picker2';
}

/** Formats the dates of the input. A missing end becomes "". */
export function formatInput(input: CalendarInput, pattern: string = DATE_FORMATS.YYYY_MM_DD): CalendarInput {
  if (!input.initialDate) throw new Error('initialDate está vazio');
  const finalDate = input.finalDate ? DateUtil.format(input.finalDate, pattern) : '';
  return { ...input, initialDate: DateUtil.format(input.initialDate, pattern), finalDate };
}
