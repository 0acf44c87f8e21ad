import { DateUtil } from '@/core/date';
import { KovUser } from '@/core/user';

/** How dates are written here, on screen and to the bank. */
export const DAY = 'DD/MM/YYYY';

const LONGEST_TREATMENT = 180;
const OLDEST_DOCUMENT = 60;

/** By the bank's clock. */
export const getToday = () => DateUtil.format(KovUser.serverNow(), DAY);
/** The earliest day of a document, and of the beginning of a treatment. */
export const getMinimumDate = () => DateUtil.subtract(getToday(), OLDEST_DOCUMENT, 'd', DAY);
/** Until when the receipts of a treatment may follow. */
export const getDateLimitByDate = (date?: string) => DateUtil.add(date || getToday(), LONGEST_TREATMENT, 'd', DAY);

export function treatmentProblem(start: string, end: string): string | undefined {
  if (DateUtil.isBefore(end, start, DAY)) return 'O tratamento não pode terminar antes de começar.';
  if (DateUtil.isAfter(end, getDateLimitByDate(start), DAY)) return `O tratamento pode durar até ${LONGEST_TREATMENT} dias.`;
}

/** In how many parts an amount can be paid back, the most first. None is smaller than the smallest one. */
export const generateParcels = (value: number, most: number, smallest: number): number[] =>
  Array.from({ length: most }, (_, place) => most - place).filter((count) => value / count >= smallest);

export const filterParcelsByYear = (counts: number[]) => counts.filter((count) => count % 12 === 0);
