import { DateUtil } from '@/core/date';
import { DATES } from '../shared/tables';

/** When a charge is due, and what happens after that day. Days are "DD/MM/YYYY", the others percentages. */
export interface DueDate {
  expirationDate: string;
  /** The last day on which it can be paid. */
  terminationDate: string | null;
  canPayAfterExpiration: boolean;
  taxValue: number;
  fineValue: number;
}

/** The first day after the due date. */
export const calculateExpirationDate = (dueDate: string) => DateUtil.add(dueDate, 1, 'd', DATES.DATE);

/** Lets the charge be paid late, by default for one more day, or no longer. */
export const payableLate = (due: DueDate, isPayable: boolean): DueDate => ({
  ...due,
  canPayAfterExpiration: isPayable,
  terminationDate: isPayable ? calculateExpirationDate(due.expirationDate) : null,
});

export const dueDateProblem = ({ expirationDate, terminationDate }: DueDate): string | undefined =>
  terminationDate && !DateUtil.isAfter(terminationDate, expirationDate, DATES.DATE)
    ? 'Data de vencimento da cobrança maior que a data de expiração.'
    : undefined;
