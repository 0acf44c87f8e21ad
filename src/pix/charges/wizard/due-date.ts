import { DateUtil } from '@/core/date';
import { DATES } from '../../shared/tables';
import type { DueDate } from '../charge';

/** The first day after the due date. */
export const calculateExpirationDate = (dueDate: string) => DateUtil.add(dueDate, 1, 'd', DATES.DATE);

/** Allows or forbids late payment. By default it is allowed for one more day. */
export const payableLate = (due: DueDate, isPayable: boolean): DueDate => ({
  ...due,
  canPayAfterExpiration: isPayable,
  terminationDate: isPayable ? calculateExpirationDate(due.expirationDate) : null,
});

export const dueDateProblem = ({ expirationDate, terminationDate }: DueDate): string | undefined =>
  terminationDate && !DateUtil.isAfter(terminationDate, expirationDate, DATES.DATE)
    ? 'Data de vencimento da cobrança maior que a data de expiração.'
    : undefined;
