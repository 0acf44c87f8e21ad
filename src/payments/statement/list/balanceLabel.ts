import type { Statement } from '../record/statement';

export const balanceLabel = ({ balance }: Statement, isCurrent: boolean) =>
  isCurrent ? 'Saldo atual' : balance ? `Saldo em ${balance.day}` : 'Saldo do período';
