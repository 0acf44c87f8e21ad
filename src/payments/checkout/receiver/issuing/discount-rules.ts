/*
 * Checks rows of discounts and supplies the texts and first days that their fields need.
 * discountProblems judges a row by the rows before it, the charge value and the allowed days, and
 * returns short codes. The wording is kept apart from the checks, in DISCOUNT_TEXTS and rangeText.
 */
import { DateUtil } from '@/core/date';
import { type Cents, Money, writeMoney } from '@/core/text';
import { benefitProblems, type Discount } from '@/journeys/amounts/benefits';
import { DAY } from '../shared/days';

export const DISCOUNT_TEXTS = {
  valueMandatory: 'Informe o valor do desconto',
  dateMandatory: 'Informe até quando o desconto vale',
  invalidValue: 'Este desconto deve ser menor que o anterior',
  invalidDate: 'Esta data deve ser depois da anterior',
  outsideDays: 'Escolha um dia entre hoje e o vencimento',
};

type ValueProblem = 'missing' | 'too high' | 'out of order';
type DateProblem = 'missing' | 'outside' | 'out of order';

export interface Terms {
  /** In cents. */
  chargeValue: Cents;
  dueDate: string;
  today: string;
}

/** Discounts have to get smaller over time, with later dates. */
export function discountProblems(rows: Discount[], { chargeValue, dueDate, today }: Terms) {
  const values = benefitProblems({ discounts: rows.map(({ value }) => value), amount: chargeValue, mustFall: true });

  function valueProblem(place: number): ValueProblem | undefined {
    // Tested first, so that an empty value is reported as missing whatever else is wrong with it.
    if (rows[place].value === 0) return 'missing';
    return values[place] === 'nothing left to pay' ? 'too high' : values[place];
  }
  function dateProblem(place: number): DateProblem | undefined {
    const { date } = rows[place];
    if (!date) return 'missing';
    // Compares with all earlier rows, passing over those without a date. Equal dates are out of
    // order as well: 10/03/2025 after 10/03/2025 is refused.
    if (rows.slice(0, place).some((earlier) => earlier.date && !DateUtil.isBefore(earlier.date, date, DAY)))
      return 'out of order';
    // Today and the due date themselves are still allowed.
    return DateUtil.isBefore(date, today, DAY) || DateUtil.isAfter(date, dueDate, DAY) ? 'outside' : undefined;
  }
  return rows.map((_, place) => ({ value: valueProblem(place), date: dateProblem(place) }));
}

/** The maximum is one cent less than the previous discount or the charge. */
export const rangeText = (rows: Discount[], place: number, chargeValue: Cents) =>
  `O valor do desconto deve estar entre R$ 0,01 e ${writeMoney(Money.minus(rows[place - 1]?.value || chargeValue, Money.cents(0.01)))}`;

/**
 * With 10/03/2025 in the row before, this gives 11/03/2025. The first row, and one that follows a
 * row without a date, can start today.
 */
export const firstDayOf = (rows: Discount[], place: number, today: string) =>
  rows[place - 1]?.date ? DateUtil.add(rows[place - 1].date, 1, 'd', DAY) : today;

export const isUntouched = (rows: Discount[]) => rows.length === 1 && rows[0].value === 0 && !rows[0].date;
