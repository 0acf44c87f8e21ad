import type { Loan } from './loans';

export const openInstalments = (loan: Loan) => (loan.endedAs ? [] : loan.instalments.filter(({ paidOn }) => !paidOn));
export const isRunning = (loan: Loan) => openInstalments(loan).length > 0;

/** When the customer stopped owing anything. */
export function endOf(loan: Loan): Date | undefined {
  if (isRunning(loan)) return undefined;
  return loan.endedOn ?? new Date(Math.max(...loan.instalments.map(({ paidOn }) => Number(paidOn))));
}

export const lastDue = ({ instalments }: Loan): Date => instalments[instalments.length - 1].due;

/** How many months begin between that day and the last instalment, however many instalments there are. */
export function monthsLeft(loan: Loan, from: Date): number {
  const last = lastDue(loan);
  const months = 12 * (last.getFullYear() - from.getFullYear()) + last.getMonth() - from.getMonth();
  return Math.max(1, last.getDate() > from.getDate() ? months + 1 : months);
}
