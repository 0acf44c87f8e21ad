import type { Statement } from '../record/statement';
import type { AccountKind } from '../record/useStatement';

const ACCOUNTS = { Saving: 'conta poupança', Salary: 'conta salário' };

/** Shown if there are no entries. */
export const withoutEntries = (statement: Statement | undefined, kind: AccountKind) => ({
  iconName: 'item-receive-details',
  title: 'Sem lançamentos no período',
  text:
    statement?.hasAccount === false && kind !== 'Checking'
      ? `Se você tiver ${ACCOUNTS[kind]}, o que entra e sai dela aparece aqui.`
      : 'O que entra e sai da conta aparece aqui.',
});
