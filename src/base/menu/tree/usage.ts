import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus } from '@/core/events';
import { KovUser } from '@/core/user';
import { leavesOf, type MenuItem } from './MenuItem';

// Each account remembers how often its menu entries are used.

const UPDATE_MENU_TOP_TRANSACTIONS = 'UPDATE_MENU_TOP_TRANSACTIONS';
const SHOWN = 4;

export async function executionCount({ codigo, texto = '', acao = '' }: MenuItem): Promise<void> {
  const { account } = KovUser;
  if (!account) return;
  const known = account.menuItens.find(({ idMenuItem }) => idMenuItem === codigo);
  if (known) await accounts.updateMenuItem(account, known);
  else await accounts.createMenuItem(account, { idMenuItem: codigo, code: codigo, desc: texto, action: acao });
  EventBus.publish(UPDATE_MENU_TOP_TRANSACTIONS);
}

/** The most used entries. Those that the bank no longer offers are left out. */
export function getTopTransactions(menu: MenuItem[]): MenuItem[] {
  const offered = leavesOf(menu).filter(({ bloqueado }) => !bloqueado);
  return [...(KovUser.account?.menuItens ?? [])]
    .sort((one, other) => other.hitCount - one.hitCount)
    .flatMap(({ idMenuItem }) => offered.find(({ codigo }) => codigo === idMenuItem) ?? [])
    .slice(0, SHOWN);
}

/**
 * Follows the counts. While another screen covers the menu, the update waits until the customer returns, so that it doesn't delay
 * that screen.
 */
export function useTopTransactions(menu: MenuItem[]): MenuItem[] {
  const navigation = useContext(NavigationContext);
  const [, setCounts] = useState(KovUser.account?.menuItens);
  useEffect(() => {
    const follow = () => setCounts(KovUser.account?.menuItens);
    const stopHearing = EventBus.subscribe(UPDATE_MENU_TOP_TRANSACTIONS, follow, () => {
      if (navigation?.isFocused() !== false) follow();
    });
    const stopWaiting = navigation?.addListener('focus', follow);
    return () => {
      stopHearing();
      stopWaiting?.();
    };
  }, [navigation]);
  return getTopTransactions(menu);
}
