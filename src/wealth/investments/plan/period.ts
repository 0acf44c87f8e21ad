import { DateUtil } from '@/core/date';
import { shift } from '@/core/date/shift';
import { onlyDigits } from '@/core/text/characters';
import { KovUser } from '@/core/user';

export type PeriodUnit = 'M' | 'y';

const MOST = { M: 360, y: 30 };
/** The number of months for projections if the customer hasn't chosen a period. */
export const UNESTIMATED = 60;

/** Converts "007" to "7", and limits the period to thirty years. */
export function cutPeriod(text: string, unit: PeriodUnit): string {
  const digits = onlyDigits(text);
  return digits && String(Math.min(Number(digits), MOST[unit]));
}

export const monthsIn = (text: string, unit: PeriodUnit) =>
  Number(cutPeriod(text, unit)) * (unit === 'y' ? 12 : 1) || UNESTIMATED;

/** The month that is this many months ahead, for example "março de 2028". */
export const writeMonthAhead = (months: number, format = 'MMMM [de] YYYY') =>
  DateUtil.format(shift(KovUser.serverNow(), months, 'M'), format);

export const describePeriod = (text: string, unit: PeriodUnit) =>
  Number(text) > 0
    ? `Até ${writeMonthAhead(monthsIn(text, unit), 'MMM/YYYY')}`
    : `Caso não seja estimado, as projeções serão feitas para ${UNESTIMATED} meses.`;
