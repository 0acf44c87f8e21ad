import { DateUtil, withDots, withSlashes } from '@/core/date';
import { type Cents, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { writePercent } from '@/journeys/amounts/writePercent';

export { inReais as formatNumberToCurrency } from '@/core/text';

// The credit system uses reais, and dates with dots. Drafts contain cents, and dates as customers write them.

/** Converts 1250 cents to "12.5". An unknown amount stays undefined, instead of becoming this word. */
export const plainDecimal = (cents: Cents): string => (Money.reais(cents) as number | undefined)?.toString() as string;

/** Formats 1.5 as "1,50%". */
export const formatStringToPercent = (rate?: number | string) => writePercent(Number(rate));

/** Writes the number of a loan: "880001" as "000.880.001". */
export const convertNumberOperation = (number: string | number) =>
  String(number)
    .padStart(9, '0')
    .replace(/\B(?=(\d{3})+$)/g, '.');

export const DateUtilDotToBar = withSlashes;
export const formatDateToBD = withDots;

/** 1 is January. */
export const monthName = (month: number) => DateUtil.convertNumberToMonthName(month - 1);

/** "03/02/2024 às 09:05" */
export const dateTimeStamp = (now = KovUser.serverNow()) => `${DateUtil.format(now)} às ${DateUtil.format(now, 'HH:mm')}`;
