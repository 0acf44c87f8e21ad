import type { Statement } from '../record/statement';
import type { AccountKind } from '../record/useStatement';

const ACCOUNTS = { Checking: 'conta corrente', Saving: 'conta poupança', Salary: 'conta salário' };

/** Shown if there are no entries. */
export const withoutEntries = (statement: Statement | undefined, kind: AccountKind) =>
  statement?.hasAccount === false
    ? {
        iconName: 'fin-bank-account',
        title: `Você não tem ${ACCOUNTS[kind]}`,
        text: 'Quando tiver, o extrato dela aparece aqui.',
      }
    : { iconName: 'item-receive-details', title: 'Sem lançamentos no período', text: 'O que entra e sai da conta aparece aqui.' };
