import { DateUtil } from '@/core/date';
import { type Cents, isYes, Money } from '@/core/text';
import { bankDay } from '@/journeys/source/bankDay';
import type { Instalment } from './operations';

/** The format for dates, on the screen and in requests. */
export const DAY = 'DD/MM/YYYY';

const LONGEST_TREATMENT = 180;
const OLDEST_DOCUMENT = 60;

/** The earliest possible date for documents and for the start of a treatment. */
export const getMinimumDate = () => DateUtil.subtract(bankDay(), OLDEST_DOCUMENT, 'd', DAY);
/** The last day for sending a treatment's receipts. */
export const getDateLimitByDate = (date?: string) => DateUtil.add(date || bankDay(), LONGEST_TREATMENT, 'd', DAY);

export function treatmentProblem(start: string, end: string): string | undefined {
  if (DateUtil.isBefore(end, start, DAY)) return 'O tratamento não pode terminar antes de começar.';
  if (DateUtil.isAfter(end, getDateLimitByDate(start), DAY)) return `O tratamento pode durar até ${LONGEST_TREATMENT} dias.`;
}

/** The possible numbers of instalments, highest first. No instalment can be smaller than `smallest`. */
export const generateParcels = (value: number, most: number, smallest: number): number[] =>
  Array.from({ length: most }, (_, place) => most - place).filter((count) => value / count >= smallest);

export const filterParcelsByYear = (counts: number[]) => counts.filter((count) => count % 12 === 0);

/** What the employee still has to pay back. Undefined if the bank doesn't tell the instalments, or which of them are paid. */
export const remainingOf = (parcels: Instalment[] = []): Cents | undefined =>
  parcels.every(({ indicadorPaga }) => indicadorPaga === undefined)
    ? undefined
    : Money.sum(parcels.map(({ valor, indicadorPaga }) => (isYes(indicadorPaga) ? 0 : Money.cents(valor))));
