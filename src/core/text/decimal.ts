// Amounts are worked out on their decimal digits, never on binary fractions: 1.005 is written
// 1,01, and no cent is lost in large sums.

/** What a text without a comma means by its only point. */
type LonePoint = 'decimal' | 'thousands';

const AMOUNT = /^(?:R\$|[\s%-])*([\d.,]+)(?:R\$|[\s%-])*$/i;
const WITH_COMMA = /^[\d.]*,\d*$/;
const IN_THOUSANDS = /^[1-9]\d{0,2}(\.\d{3})+$/;
const PLAIN = /^\d*\.?\d*$/;

/** The amount as plain decimal text, "-1234.5". What can't be read is "0". */
export function readDecimal(value: unknown, lonePoint: LonePoint): string {
  if (typeof value === 'number') return Number.isFinite(value) ? withoutExponent(value) : '0';
  const text = typeof value === 'string' ? value : '';
  const digits = AMOUNT.exec(text)?.[1] ?? '';
  return /\d/.test(digits) ? (text.includes('-') ? '-' : '') + plain(digits, lonePoint) : '0';
}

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

/** The decimal text as a whole number of its last place, rounded half up: ("1.005", 2) is 101. */
export function scale(decimal: string, places: number): bigint {
  const [whole, fraction = ''] = decimal.replace('-', '').split('.');
  const oneMoreDigit = whole + fraction.padEnd(places + 1, '0').slice(0, places + 1);
  const scaled = (BigInt(oneMoreDigit) + 5n) / 10n;
  return decimal.startsWith('-') ? -scaled : scaled;
}

/** The inverse of `scale`: (101n, 2, ",") is "1,01". */
export function unscale(scaled: bigint, places: number, comma: '.' | ','): string {
  const digits = String(scaled)
    .replace('-', '')
    .padStart(places + 1, '0');
  const whole = digits.slice(0, -places);
  const grouped = comma === ',' ? whole.replace(/\B(?=(\d{3})+$)/g, '.') : whole;
  return `${scaled < 0n ? '-' : ''}${grouped}${comma}${digits.slice(-places)}`;
}
