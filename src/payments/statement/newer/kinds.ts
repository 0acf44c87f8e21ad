import { KovUser } from '@/core/user';
import { choose } from '@/journeys/asking/choose';

export const StatementType = {
  Checking: 'Conta corrente',
  Saving: 'Poupança',
  CreditCard: 'Cartão de crédito',
  Salary: 'Conta salário',
};
type StatementKind = keyof typeof StatementType;

/** Who has logged in with a savings account has no current account here. The first is shown at first. */
export const offeredKinds = () =>
  (Object.keys(StatementType) as StatementKind[]).filter((kind) => kind !== 'Checking' || !KovUser.isContaPoupanca());

export const chooseKind = () =>
  choose({ title: 'Ver o extrato de', options: offeredKinds().map((value) => ({ value, label: StatementType[value] })) });
