/*
 * Turns date settings into a digit mask with a check. The settings given override those of a whole
 * date, the number of digits selects the pattern, and the merged settings travel on to the check,
 * which cuts the digits into day, month and year from the right.
 */
import { DateUtil } from '@/core/date';
import { maskTexts } from '../translations/shared';
import { CoreMask } from './core-mask';
import { patternMask } from './pattern';

interface DateSettings {
  placeholder?: string;
  maxLenght?: number;
  monthLength?: number;
  yearRange?: { initial: string; final: string };
}

const wholeDate: Required<DateSettings> = {
  placeholder: 'DD/MM/AAAA',
  maxLenght: 8,
  monthLength: 2,
  yearRange: { initial: '1900', final: '2100' },
};

/** The date ends with the year: day, month and year, or only month and year. */
function dateError(digits: string, { maxLenght, monthLength, yearRange }: Required<DateSettings>): string {
  const yearLength = yearRange.final.length;
  const year = digits.slice(-yearLength);
  const month = digits.slice(-yearLength - monthLength, -yearLength);
  // With four digits, "1227" has the year 27, the month 12 and nothing left for a day, so 01
  // stands in and the text becomes 01/12/2027.
  const day = digits.slice(0, maxLenght - yearLength - monthLength) || '01';
  const text = `${day}/${month}/${year.padStart(4, '20')}`;
  const exists = digits.length === maxLenght && DateUtil.format(text) === text;
  // Years are compared as text, which needs bounds with as many digits as the year.
  return exists && year >= yearRange.initial && year <= yearRange.final ? '' : maskTexts.error.date;
}

export class DateClass extends CoreMask {
  constructor(settings: DateSettings = {}) {
    const all = { ...wholeDate, ...settings };
    const pattern = { 4: '99/99', 6: '99/9999' }[all.maxLenght] ?? '99/99/9999';
    const mask = patternMask([pattern], { check: (digits) => dateError(digits, all) });
    super({ ...mask, isTooLong: undefined }, all.placeholder); // a pasted date is often followed by its time, which isn't missed
  }
}
