import { DateUtil, withDots, withSlashes } from '@/core/date';
import { shift } from '@/core/date/shift';
import { Money } from '@/core/text';
import { inReais } from '@/journeys/amounts/writeReais';

export { flag } from '@/core/text';

// The credit system counts in reais and writes days with points. Drafts hold cents, and days as customers write them.

export const SHOWN_DAY = 'DD/MM/YYYY';

export const toReais = Money.reais;

/** 1250 cents are "12.5". */
export const plainDecimal = (cents: number) => String(toReais(cents));

export const formatNumberToCurrency = inReais;

/** 1.5 is "1,5%": a rate keeps its own decimals. */
export const formatStringToPercent = (rate: number | string = 0) => `${String(rate).replace('.', ',')}%`;

export const DateUtilDotToBar = withSlashes;
export const formatDateToBD = withDots;

export const inDays = (days: number) => DateUtil.format(shift(new Date(), days, 'd'), SHOWN_DAY);

/** 1 is January. */
export const monthName = (month: number) => DateUtil.convertNumberToMonthName(month - 1);

export const readDay = (day: string) => DateUtil.convertDate(DateUtilDotToBar(day), '/');

/** "03/02/2024 às 09:05" */
export const dateTimeStamp = (now = new Date()) => `${DateUtil.format(now, SHOWN_DAY)} às ${DateUtil.format(now, 'HH:mm')}`;

/** "880001" is "000.880.001". */
export const convertNumberOperation = (number: string | number) =>
  String(number)
    .padStart(9, '0')
    .replace(/\B(?=(\d{3})+$)/g, '.');
