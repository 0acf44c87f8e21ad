import { optional, useAnswer } from '@/core/query';
import { currentMonth, type MonthPeriod } from '@/journeys/periods/periods';
import {
  ConsultPeriodSalary,
  consultAccountStatementV5,
  consultPeriodChecking,
  consultPeriodFutureRelease,
  consultPeriodSavings,
} from './operations';
import { readStatement } from './statement';

const monthOf = { Checking: consultPeriodChecking, Saving: consultPeriodSavings, Salary: ConsultPeriodSalary };
export type AccountKind = keyof typeof monthOf;

interface Wanted {
  kind: AccountKind;
  mesAno: string;
  isCurrent: boolean;
  preparesFuture: boolean;
}

async function findMonth({ kind, mesAno, isCurrent, preparesFuture }: Wanted) {
  // If this fails, the booked entries can still be shown.
  if (preparesFuture) await optional(consultPeriodFutureRelease({ mesAno }));
  return readStatement(await monthOf[kind](isCurrent ? {} : { mesAno }));
}

/** Loads a month of one of the customer's accounts. */
export const useStatement = (kind: AccountKind, { id, mesAno }: MonthPeriod, { preparesFuture = false } = {}) =>
  useAnswer(findMonth, { kind, mesAno, isCurrent: id === currentMonth(), preparesFuture });

/** The number of days for a coverage code. */
export const useCoverage = (abrangencia: number) =>
  useAnswer(consultAccountStatementV5, { abrangencia }, { select: readStatement });
