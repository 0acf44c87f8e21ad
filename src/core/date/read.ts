import { inBrasilia } from './brasilia';
import { readDate } from './pattern';

/** TypeScript names it wherever a text was read with `new Date`, which in Brazil takes "2026-05-20" for the evening before. */
interface ReadItWithDateUtilNewDate {
  readonly day: unknown;
}
declare global {
  interface DateConstructor {
    new (moment: `${string}T${string}`): Date;
    new (text: string): ReadItWithDateUtilNewDate;
  }
}

export type DateInput = Date | string | number;

const KNOWN_FORMS = ['YYYY-MM-DD-HH.mm.ss.SSS', 'YYYY-MM-DD-HH.mm.ss', 'YYYY-MM-DD', 'DD/MM/YYYY', 'DD.MM.YYYY'];
const ISO_MOMENT = /^\d{4}-\d\d-\d\d[T ]\d/;
/** Without a zone, the time is that in Brasília. */
const ZONE = /(Z|[+-]\d\d:?\d\d)$/i;

export const isValid = (date: Date) => !Number.isNaN(date.getTime());

/**
 * Reads a moment, or a day in any of the forms that the bank uses: "2026-05-20", "20/05/2026", "20.05.2026". Others need their pattern.
 * Returns an invalid date if the input is empty or can't be read.
 */
export function newDate(input: DateInput | null | undefined, pattern?: string | null): Date {
  if (input instanceof Date) return new Date(input);
  if (typeof input === 'number') return fromNumber(input, pattern);
  if (!input) return new Date(Number.NaN);
  if (pattern) return readDate(input, pattern);
  if (ISO_MOMENT.test(input)) {
    const moment = Date.parse(input.replace(' ', 'T').replace(/([+-]\d\d)(\d\d)$/, '$1:$2'));
    return ZONE.test(input) ? inBrasilia(moment) : new Date(moment);
  }
  return inKnownForm(input);
}

function inKnownForm(text: string): Date {
  for (const form of KNOWN_FORMS) {
    const date = readDate(text, form);
    if (isValid(date)) return date;
  }
  return new Date(Number.NaN);
}

/** The number is a timestamp, or a date that lost its leading zero: 5012024 for "DDMMYYYY". */
function fromNumber(value: number, pattern?: string | null): Date {
  const isDay = pattern && /^[a-z]+$/i.test(pattern) && value < 1e8;
  return isDay ? readDate(String(value).padStart(pattern.length, '0'), pattern) : inBrasilia(value);
}
