import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { enabled, PILOT_APP_CONSTANTS } from '@/core/features';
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

/** Only customers in a pilot can choose this. Those who have left it can still undo their choices. */
export const mayChooseShownOnHome = () =>
  enabled({ pilot: PILOT_APP_CONSTANTS.NOVAS_OPCOES_SALDO_DISPONIVEL }) || shownRules.getState().list.length > 0;
