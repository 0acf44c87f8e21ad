import type { Statement } from '../record/statement';
import type { AccountKind } from '../record/useStatement';

const ACCOUNTS = { Saving: 'conta poupança', Salary: 'conta salário' };

/** Shown if there are no entries. The bank doesn't tell when an account was opened, but before that, its balance is zero. */
export function withoutEntries(statement: Statement | undefined, kind: AccountKind, isCurrent = true) {
  const mayBeNew = !isCurrent && !statement?.opening?.cents;
  const text =
    statement?.hasAccount === false && kind !== 'Checking'
      ? `Se você tiver ${ACCOUNTS[kind]}, o que entra e sai dela aparece aqui.`
      : mayBeNew
        ? 'Nada entrou nem saiu da conta, ou ela ainda não existia.'
        : 'O que entra e sai da conta aparece aqui.';
  return { iconName: 'item-receive-details', title: 'Sem lançamentos no período', text };
}
