import type { Statement } from '../record/statement';

export const balanceLabel = ({ balance }: Pick<Statement, 'balance'>, isCurrent: boolean) =>
  isCurrent ? 'Saldo atual' : balance ? `Saldo em ${balance.day}` : 'Saldo do período';
