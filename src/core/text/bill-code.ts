import { onlyDigits } from './characters';

// A bill has the same code in two forms: 44 digits in the bar code, and a line for typing in which each block has its own check
// digit. For bank slips the line has 47 digits, in a different order than the bar code. For utility and tax bills it has 48, in
// the same order.

/** TITULO is a bank slip. CONVENIO is a bill for utilities, taxes or fees, which the bank collects for its issuer. */
export type BillKind = 'TITULO' | 'CONVENIO';

const BARS = 44;
const LINE = { TITULO: 47, CONVENIO: 48 };
/** Positions where the blocks of a typed line end. */
const BLOCK_ENDS = { TITULO: [10, 21, 32, 33, 47], CONVENIO: [12, 24, 36, 48] };
/** Position in a slip's line where the due date and the amount begin. */
const LAST_FIELD = 33;

/** The first character is enough, so the kind is known from the first key press. */
export function findBarCodeType(code?: string): BillKind | undefined {
  if (code) return code.startsWith('8') ? 'CONVENIO' : 'TITULO';
}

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

/** The third digit of a CONVENIO code says which algorithm its check digits use. */
const agreementDigit = (code: string, digits: string) => ('67'.includes(code[2]) ? modulo10(digits) : modulo11(digits, 0));

const placeOfCheckDigit = (code: string) => (kindOf(code) === 'CONVENIO' ? 3 : 4);

/** Adds the check digit to the other 43 digits of a bar code. */
export function completeBarCode(digits: string): string {
  const place = placeOfCheckDigit(digits);
  const digit = kindOf(digits) === 'CONVENIO' ? agreementDigit(digits, digits) : modulo11(digits, 1);
  return digits.slice(0, place) + digit + digits.slice(place);
}

function isBarCode(digits: string): boolean {
  const place = placeOfCheckDigit(digits);
  return digits.length === BARS && completeBarCode(digits.slice(0, place) + digits.slice(place + 1)) === digits;
}

function blocksOf(line: string): string[] {
  const ends = BLOCK_ENDS[kindOf(line)];
  return ends.map((end, place) => line.slice(ends[place - 1] ?? 0, end)).filter(Boolean);
}

/** Splits a typed line into its printed blocks, such as "00190.00009" or "83640000001-1". The line may be incomplete. */
export function typedBlocks(text: string): string[] {
  const line = onlyDigits(text);
  if (kindOf(line) === 'CONVENIO') return blocksOf(line).map((block) => block.replace(/^(\d{11})(\d)/, '$1-$2'));
  return blocksOf(line).map((block, place) => (place < 3 ? block.replace(/^(\d{5})(\d)/, '$1.$2') : block));
}

export const formatTypedLine = (text: string) => typedBlocks(text).join(' ');

/** Slips without due date and amount, such as card invoices, print their last field without leading zeros. */
export const handleOpenBillField = (field: string) => onlyDigits(field).padStart(14, '0');

/** The number of the first complete block with a wrong check digit, counted from 1. Undefined if there is none. */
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

/**
 * Converts a typed line or a bar code, with any punctuation, to the 44 digits of the bar code. Undefined if a check digit is
 * wrong.
 */
export function toBarCode(text: string): string | undefined {
  const digits = onlyDigits(text);
  const hasSoundBlocks = !mistypedBlock(digits);
  // If someone stops typing a line after 44 digits, there is a 10% chance that they look like a valid bar code of another bill.
  // Punctuation shows that it is a line.
  const isLine = hasSoundBlocks && /\d[\s.-]+\d/.test(text);
  if (!isLine && isBarCode(digits)) return digits;
  const kind = kindOf(digits);
  const hasShortField = kind === 'TITULO' && digits.length > LAST_FIELD && digits.length < LINE.TITULO;
  if (!hasSoundBlocks || !(digits.length === LINE[kind] || hasShortField)) return undefined;
  const bars = barsOfLine(digits);
  // A short last field can't contain a due date. If there is one, the line is merely incomplete.
  const isCut = hasShortField && digits[LAST_FIELD] !== '0';
  return !isCut && isBarCode(bars) ? bars : undefined;
}

/** Converts a bar code to the 47 or 48 digits of its typed line. */
export function toTypedLine(bars: string): string {
  if (kindOf(bars) === 'CONVENIO') return bars.replace(/\d{11}/g, (block) => block + agreementDigit(bars, block));
  const fields = [bars.slice(0, 4) + bars.slice(19, 24), bars.slice(24, 34), bars.slice(34)];
  return fields.map((field) => field + modulo10(field)).join('') + bars.slice(4, 19);
}

/** Only checks the length. That is enough to decide whether to offer a payment. */
export const isBillCode = (text: string) => Object.values(LINE).includes(onlyDigits(text).length);

/** Finds the first valid typed line in a message or on a page, even among other numbers. */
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
