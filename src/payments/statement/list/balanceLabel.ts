import type { Statement } from '../record/statement';

/** The statement is undefined while it's loading. */
export const balanceLabel = (statement: Pick<Statement, 'balance'> | undefined, isCurrent: boolean) =>
  isCurrent ? 'Saldo atual' : statement?.balance ? `Saldo em ${statement.balance.day}` : 'Saldo do período';
