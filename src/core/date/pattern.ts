/*
 * Turns dates into text and text into dates, following patterns such as `DD/MM/YYYY`. Both
 * directions cut the pattern with `PIECE` and look the pieces up in `TOKENS`, so a new token has
 * to be added to both. Writing replaces each piece by its value. Reading compiles the pattern into
 * a regular expression, collects the matched parts and lets `dateOf` build the date. An invalid
 * date is written as empty text, and text that doesn't fit gives an invalid date.
 */
import { dateOf, inBrasilia } from './brasilia';

/**
 * The order matters: `getMonth()` is an index into this list, and `monthIn` turns a position back
 * into a month.
 */
export const MONTHS = 'janeiro fevereiro março abril maio junho julho agosto setembro outubro novembro dezembro'.split(' ');
const WEEKDAYS = 'domingo segunda-feira terça-feira quarta-feira quinta-feira sexta-feira sábado'.split(' ');
const SHORT_MONTHS = MONTHS.map((name) => name.slice(0, 3));
const SHORT_WEEKDAYS = WEEKDAYS.map((name) => name.slice(0, 3));

interface Token {
  write(date: Date): string | number;
  /** Regular expression for the text that the token matches. */
  takes: string;
  /**
   * Weekdays have none: their names must match, but they neither set nor check the date.
   */
  part?: 'year' | 'month' | 'day' | 'hour' | 'minute' | 'second' | 'millisecond';
  /** Needed only when the value isn't simply the matched number. */
  value?(text: string): number;
}

const two = (value: number) => String(value).padStart(2, '0');
/**
 * Expressions ignore case, so "Março" is lowered first, found at index 2 and returned as 3.
 */
const monthIn = (names: string[]) => (text: string) => names.indexOf(text.toLowerCase()) + 1;

const YYYY: Token = { part: 'year', takes: '\\d{4}', write: (date) => String(date.getFullYear()).padStart(4, '0') };
const DD: Token = { part: 'day', takes: '\\d\\d', write: (date) => two(date.getDate()) };

/**
 * `hh` writes 14 as 02 and midnight as 12, but reads its digits as they are, so 14 stays 14.
 */
const TOKENS: Record<string, Token> = {
  YYYY,
  yyyy: YYYY,
  YY: {
    part: 'year',
    takes: '\\d\\d',
    // 69 becomes 2069, and 70 becomes 1970.
    value: (text) => Number(text) + (Number(text) < 70 ? 2000 : 1900),
    write: (date) => two(date.getFullYear() % 100),
  },
  MMMM: { part: 'month', takes: MONTHS.join('|'), value: monthIn(MONTHS), write: (date) => MONTHS[date.getMonth()] },
  MMM: {
    part: 'month',
    takes: SHORT_MONTHS.join('|'),
    value: monthIn(SHORT_MONTHS),
    write: (date) => SHORT_MONTHS[date.getMonth()],
  },
  MM: { part: 'month', takes: '\\d\\d', write: (date) => two(date.getMonth() + 1) },
  M: { part: 'month', takes: '\\d\\d?', write: (date) => date.getMonth() + 1 },
  dddd: { takes: WEEKDAYS.join('|'), write: (date) => WEEKDAYS[date.getDay()] },
  ddd: { takes: SHORT_WEEKDAYS.join('|'), write: (date) => SHORT_WEEKDAYS[date.getDay()] },
  DD,
  dd: DD,
  D: { part: 'day', takes: '\\d\\d?', write: (date) => date.getDate() },
  HH: { part: 'hour', takes: '\\d\\d', write: (date) => two(date.getHours()) },
  H: { part: 'hour', takes: '\\d\\d?', write: (date) => date.getHours() },
  hh: { part: 'hour', takes: '\\d\\d', write: (date) => two(date.getHours() % 12 || 12) },
  mm: { part: 'minute', takes: '\\d\\d', write: (date) => two(date.getMinutes()) },
  ss: { part: 'second', takes: '\\d\\d', write: (date) => two(date.getSeconds()) },
  SSS: {
    part: 'millisecond',
    takes: '\\d{3,6}',
    // Cuts microseconds down to milliseconds: 123456 becomes 123.
    value: (text) => Number(text.slice(0, 3)),
    write: (date) => String(date.getMilliseconds()).padStart(3, '0'),
  },
};

/** Matches a token, a text in brackets or any other character. Longer tokens must come before shorter ones. */
const PIECE = /\[([^\]]*)\]|YYYY|yyyy|YY|MMMM|MMM|MM|M|dddd|ddd|DD|dd|D|HH|H|hh|mm|ss|SSS|[\s\S]/g;

export function writeDate(date: Date, pattern: string): string {
  if (Number.isNaN(date.getTime())) return '';
  // `text` is set only for brackets, and `??` keeps it even when they are empty. Separators have
  // no token and stay as they are.
  return pattern.replace(PIECE, (piece, text?: string) => text ?? String(TOKENS[piece]?.write(date) ?? piece));
}

interface Reader {
  expression: RegExp;
  tokens: Token[];
}

/** Compiled patterns are kept, since a statement parses hundreds of dates with the same one. */
const readers = new Map<string, Reader>();

function readerOf(pattern: string): Reader {
  const known = readers.get(pattern);
  if (known) return known;
  const tokens: Token[] = [];
  // One pass builds the expression and fills `tokens`, so group `index + 1` belongs to the token
  // at `index`. A capturing group inside a `takes` would shift them.
  const expression = pattern.replace(PIECE, (piece, literal?: string) => {
    const token = TOKENS[piece];
    // Unescaped, the dots in `DD.MM.YYYY` would match any character.
    if (!token) return (literal ?? piece).replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
    tokens.push(token);
    return `(${token.takes})`;
  });
  const reader = { expression: new RegExp(`^${expression}(?:[T -].*)?$`, 'i'), tokens };
  readers.set(pattern, reader);
  return reader;
}

/** Text after the pattern, such as a time of day, is ignored. */
export function readDate(text: string, pattern: string): Date {
  const { expression, tokens } = readerOf(pattern);
  const found = expression.exec(text.trim());
  if (!found) return new Date(Number.NaN);

  // Fills in what the pattern lacks: "05" read with `MM` is 1 May of this year.
  const parts = { year: inBrasilia(Date.now()).getFullYear(), month: 1, day: 1, hour: 0, minute: 0, second: 0, millisecond: 0 };
  tokens.forEach(({ part, value = Number }, index) => {
    if (part) parts[part] = value(found[index + 1]);
  });
  const { year, month, day, hour, minute, second, millisecond } = parts;
  const date = dateOf(year, month - 1, day, hour, minute, second, millisecond);
  // Otherwise 31/02 would become a day in March. The hour isn't compared, because summer time skips some midnights.
  const exists =
    date.getFullYear() === year &&
    date.getMonth() === month - 1 &&
    date.getDate() === day &&
    date.getMinutes() === minute &&
    date.getSeconds() === second;
  // An hour of 24 still fails, because it moves the date on to the next day.
  return exists ? date : new Date(Number.NaN);
}
