import { onlyDigits } from './characters';

// A bill carries its code twice: as 44 digits in the bars, and as a line to type, which adds a check digit to each of its
// blocks. A bank slip's line has 47 digits in another order than the bars; that of a utility or tax bill has 48 in the same.

/** TITULO: a bank slip. CONVENIO: a utility, tax or fee that the bank collects under an agreement with its issuer. */
export type BillKind = 'TITULO' | 'CONVENIO';

const BARS = 44;
const LINE = { TITULO: 47, CONVENIO: 48 };
/** Where each block of a typed line ends. */
const BLOCK_ENDS = { TITULO: [10, 21, 32, 33, 47], CONVENIO: [12, 24, 36, 48] };
/** Where the due date and the amount begin in a slip's line. */
const LAST_FIELD = 33;

/** The first character alone decides, so that it is known from the first key press on. */
export const findBarCodeType = (code?: string): BillKind | undefined =>
  code ? (code.startsWith('8') ? 'CONVENIO' : 'TITULO') : undefined;

const kindOf = (digits: string) => findBarCodeType(digits) ?? 'TITULO';
const fromRight = (digits: string) => [...digits].reverse().map(Number);

function modulo10(digits: string): number {
  const products = fromRight(digits).map((digit, place) => digit * (place % 2 ? 1 : 2));
  const sum = products.reduce((total, product) => total + (product > 9 ? product - 9 : product), 0);
  return (10 - (sum % 10)) % 10;
}

function modulo11(digits: string, forNoDigit: number): number {
  const rest = fromRight(digits).reduce((total, digit, place) => total + digit * (2 + (place % 8)), 0) % 11;
  return rest < 2 ? forNoDigit : 11 - rest;
}

/** An agreement's third digit says how all its check digits are worked out. */
const agreementDigit = (code: string, digits: string) => ('67'.includes(code[2]) ? modulo10(digits) : modulo11(digits, 0));

const placeOfCheckDigit = (code: string) => (kindOf(code) === 'CONVENIO' ? 3 : 4);

/** Makes a bar code of its other 43 digits. */
export function withCheckDigit(digits: string): string {
  const place = placeOfCheckDigit(digits);
  const digit = kindOf(digits) === 'CONVENIO' ? agreementDigit(digits, digits) : modulo11(digits, 1);
  return digits.slice(0, place) + digit + digits.slice(place);
}

function isBarCode(digits: string): boolean {
  const place = placeOfCheckDigit(digits);
  return digits.length === BARS && withCheckDigit(digits.slice(0, place) + digits.slice(place + 1)) === digits;
}

function blocksOf(line: string): string[] {
  const ends = BLOCK_ENDS[kindOf(line)];
  return ends.map((end, place) => line.slice(ends[place - 1] ?? 0, end)).filter(Boolean);
}

/** The blocks of a typed line as they are printed, as far as it goes: "00190.00009", or "83640000001-1". */
export function typedBlocks(text: string): string[] {
  const line = onlyDigits(text);
  if (kindOf(line) === 'CONVENIO') return blocksOf(line).map((block) => block.replace(/^(\d{11})(\d)/, '$1-$2'));
  return blocksOf(line).map((block, place) => (place < 3 ? block.replace(/^(\d{5})(\d)/, '$1.$2') : block));
}

export const formatTypedLine = (text: string) => typedBlocks(text).join(' ');

/** Slips without due date or amount, such as a card's invoice, print their last field without its leading zeros. */
export const handleOpenBillField = (field: string) => onlyDigits(field).padStart(14, '0');

/** Counted from one: the first whole block whose check digit is wrong. Nothing while all is well. */
export function mistypedBlock(text: string): number | undefined {
  const line = onlyDigits(text);
  const isAgreement = kindOf(line) === 'CONVENIO';
  const wrong = blocksOf(line).findIndex((block, place) => {
    const isChecked = isAgreement ? block.length === 12 : place < 3 && block.length === (place ? 11 : 10);
    const digits = block.slice(0, -1);
    return isChecked && Number(block.at(-1)) !== (isAgreement ? agreementDigit(line, digits) : modulo10(digits));
  });
  return wrong < 0 ? undefined : wrong + 1;
}

function barsOfLine(line: string): string {
  const blocks = blocksOf(line);
  if (kindOf(line) === 'CONVENIO') return blocks.map((block) => block.slice(0, 11)).join('');
  const [first = '', second = '', third = '', digit = '', last = ''] = blocks;
  return first.slice(0, 4) + digit + handleOpenBillField(last) + first.slice(4, 9) + second.slice(0, 10) + third.slice(0, 10);
}

/** The 44 digits of a typed line or a bar code, however it is punctuated. Nothing when a check digit is wrong. */
export function toBarCode(text: string): string | undefined {
  const digits = onlyDigits(text);
  const hasSoundBlocks = !mistypedBlock(digits);
  // Of the lines that are left unfinished after 44 digits, one in ten would pass for the bars of another bill.
  const isLine = hasSoundBlocks && /\d[\s.-]+\d/.test(text);
  if (!isLine && isBarCode(digits)) return digits;
  const kind = kindOf(digits);
  const hasShortField = kind === 'TITULO' && digits.length > LAST_FIELD && digits.length < LINE.TITULO;
  if (!hasSoundBlocks || !(digits.length === LINE[kind] || hasShortField)) return undefined;
  const bars = barsOfLine(digits);
  // A short last field can't hold a due date: a line that was only left unfinished has one.
  const isCut = hasShortField && digits[LAST_FIELD] !== '0';
  return !isCut && isBarCode(bars) ? bars : undefined;
}

/** The 47 or 48 digits of a bar code's line. */
export function toTypedLine(bars: string): string {
  if (kindOf(bars) === 'CONVENIO') return bars.replace(/\d{11}/g, (block) => block + agreementDigit(bars, block));
  const fields = [bars.slice(0, 4) + bars.slice(19, 24), bars.slice(24, 34), bars.slice(34)];
  return fields.map((field) => field + modulo10(field)).join('') + bars.slice(4, 19);
}

/** By its length alone, for what is worth offering to pay. */
export const isBillCode = (text: string) => Object.values(LINE).includes(onlyDigits(text).length);

/** The first sound typed line in a message or on a page, whatever numbers stand around it. */
export function findTypedLine(text: string): string | undefined {
  for (const run of text.match(/\d[\d\s.-]*/g) ?? []) {
    const groups = run.split(/\D+/);
    for (const start of groups.keys()) {
      const rest = groups.slice(start, start + LINE.CONVENIO).join('');
      const line = rest.slice(0, LINE[kindOf(rest)]);
      if (isBillCode(line) && toBarCode(line)) return line;
    }
  }
  return undefined;
}

/** In cents. 0 where the payer says how much, or where an agreement's code holds a reference in place of reais. */
export function amountOfBill(bars: string): number {
  if (kindOf(bars) === 'CONVENIO') return '68'.includes(bars[2]) ? Number(bars.slice(4, 15)) : 0;
  // Amounts of more than ten digits take the place of the due date.
  return Number(bars.slice(bars[5] === '0' ? 5 : 9, 19));
}

// A slip's due date is a number of days since 7 October 1997. After 9999 it begins at 1000 again.
const ROUND = 9000;
const daysOf = (day: Date) => (Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()) - Date.UTC(1997, 9, 7)) / 86_400_000;

export const dueFactor = (due: Date) => String(1000 + ((daysOf(due) - 1000) % ROUND));

/** Of the days that a slip's factor stands for, the one from 3000 days before `today` on. */
export function dueDateOfBill(bars: string, today: Date): Date | undefined {
  const factor = Number(bars.slice(5, 9));
  if (kindOf(bars) === 'CONVENIO' || factor < 1000) return undefined;
  const rounds = Math.max(0, Math.ceil((daysOf(today) - 3000 - factor) / ROUND));
  return new Date(1997, 9, 7 + factor + rounds * ROUND);
}
