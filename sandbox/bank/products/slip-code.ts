import { findBarCodeType } from '@/core/text/bill-code';

// What the bar code of a bill says.

/** In cents. 0 if the payer chooses the amount, or if the code contains a reference number instead of an amount. */
export function amountOfBill(bars: string): number {
  if (findBarCodeType(bars) === 'CONVENIO') return '68'.includes(bars[2]) ? Number(bars.slice(4, 15)) : 0;
  // Amounts with more than ten digits overwrite the due date.
  return Number(bars.slice(bars[5] === '0' ? 5 : 9, 19));
}

// Slips store the due date as days since 7 October 1997, in four digits. After 9999 the count goes on at 1000.
const ROUND = 9000;
const daysOf = (day: Date) => (Date.UTC(day.getFullYear(), day.getMonth(), day.getDate()) - Date.UTC(1997, 9, 7)) / 86_400_000;

export const dueFactor = (due: Date) => String(1000 + ((daysOf(due) - 1000) % ROUND));

/**
 * The same number stands for several dates, 9000 days apart. This picks the first one that is at most 3000 days before `today`.
 */
export function dueDateOfBill(bars: string, today: Date): Date | undefined {
  const factor = Number(bars.slice(5, 9));
  if (findBarCodeType(bars) === 'CONVENIO' || factor < 1000) return undefined;
  const rounds = Math.max(0, Math.ceil((daysOf(today) - 3000 - factor) / ROUND));
  return new Date(1997, 9, 7 + factor + rounds * ROUND);
}
