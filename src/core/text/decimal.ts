import { hasLetter } from './characters';

// We calculate with the decimal digits of amounts, never with binary fractions. So 1.005 is rounded to 1,01, and large sums don't
// lose cents.

/** Without a comma, "1.234" is ambiguous. This says what its point means. */
type LonePoint = 'decimal' | 'thousands';

const AMOUNT = /^(?:R\$|[\s%-])*([\d.,]+)(?:R\$|[\s%-])*$/i;
const WITH_COMMA = /^[\d.]*,\d*$/;
const IN_THOUSANDS = /^[1-9]\d{0,2}(\.\d{3})+$/;
const PLAIN = /^\d*\.?\d*$/;

/** Returns plain decimal text, such as "-1234.5". Anything unreadable becomes "0". */
export function readDecimal(value: unknown, lonePoint: LonePoint): string {
  if (typeof value === 'number') return Number.isFinite(value) ? withoutExponent(value) : '0';
  // `writeMoney` writes a real minus sign, the bank a hyphen.
  const text = typeof value === 'string' ? value.replace('−', '-') : '';
  const digits = AMOUNT.exec(text)?.[1] ?? '';
  return /\d/.test(digits) ? (text.includes('-') ? '-' : '') + plain(digits, lonePoint) : '0';
}

/** Whether the value is a number, or a text that contains one. */
export const isReadable = (value: unknown): value is number | string =>
  typeof value === 'number' ? Number.isFinite(value) : typeof value === 'string' && /\d/.test(value);

/** Some servers send words in place of an amount: "Indisponível". */
export const hasWords = (value: unknown): boolean => typeof value === 'string' && hasLetter(value.replace(/R\$/i, ''));

function plain(digits: string, lonePoint: LonePoint): string {
  if (WITH_COMMA.test(digits)) return digits.replaceAll('.', '').replace(',', '.');
  const grouped = IN_THOUSANDS.test(digits) && (lonePoint === 'thousands' || digits.split('.').length > 2);
  if (grouped) return digits.replaceAll('.', '');
  return PLAIN.test(digits) ? digits : '0';
}

function withoutExponent(value: number): string {
  const text = String(value);
  if (!text.includes('e')) return text;
  return Math.abs(value) < 1 ? value.toFixed(20) : BigInt(value).toString();
}

/** Multiplies by 10 ** `places` and rounds half up: ("1.005", 2) becomes 101. */
export function scale(decimal: string, places: number): bigint {
  const [whole, fraction = ''] = decimal.replace('-', '').split('.');
  const oneMoreDigit = whole + fraction.padEnd(places + 1, '0').slice(0, places + 1);
  const scaled = (BigInt(oneMoreDigit) + 5n) / 10n;
  return decimal.startsWith('-') ? -scaled : scaled;
}

/** The inverse of `scale`: (101n, 2, ",") becomes "1,01". */
export function unscale(scaled: bigint, places: number, comma: '.' | ','): string {
  const digits = String(scaled)
    .replace('-', '')
    .padStart(places + 1, '0');
  const whole = digits.slice(0, -places);
  const grouped = comma === ',' ? whole.replace(/\B(?=(\d{3})+$)/g, '.') : whole;
  return `${scaled < 0n ? '-' : ''}${grouped}${comma}${digits.slice(-places)}`;
}
