import type { Loan } from './loans';

export const openInstalments = (loan: Loan) => (loan.endedAs ? [] : loan.instalments.filter(({ paidOn }) => !paidOn));
export const isRunning = (loan: Loan) => openInstalments(loan).length > 0;
