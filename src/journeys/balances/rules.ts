import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovLoggingUtil } from '@/core/shell';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import type { ShownRule } from './group';

const PREFERENCE = 'customShowOnHomeRules';

/** The customer's choices for the balance on the home. */
export const shownRules = scopedStore('customer', () => ({
  list: (KovUser.account?.preferences?.[PREFERENCE] ?? []) as ShownRule[],
}));

/** A new choice replaces the previous one for the same product. */
export function addCustomShowOnHome(rule: ShownRule): void {
  const isOther = ({ codigoTipo, codigoProduto }: ShownRule) =>
    codigoTipo !== rule.codigoTipo || codigoProduto !== rule.codigoProduto;
  const list = [...shownRules.getState().list.filter(isOther), rule];
  shownRules.setState({ list });
  if (KovUser.account) void accounts.setPreferenceForAccount(KovUser.account, PREFERENCE, list);
  KovLoggingUtil.logEntry('balances', JSON.stringify(list, null, 2));
}
