import { KovUser } from '@/core/user';
import { choose } from '@/journeys/asking/choose';

export const StatementType = {
  Checking: 'Conta corrente',
  Saving: 'Poupança',
  CreditCard: 'Cartão de crédito',
  Salary: 'Conta salário',
};
type StatementKind = keyof typeof StatementType;

/** Customers who have logged in with a savings account have no current account here. The first kind is shown initially. */
export const offeredKinds = () =>
  (Object.keys(StatementType) as StatementKind[]).filter((kind) => kind !== 'Checking' || !KovUser.isContaPoupanca());

export const chooseKind = () =>
  choose({ title: 'Ver o extrato de', options: offeredKinds().map((value) => ({ value, label: StatementType[value] })) });
