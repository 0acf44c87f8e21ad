import { useEffect, useReducer } from 'react';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { EventBus } from '@/core/events';
import { SLIDING_TIME } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { leavesOf, type MenuItem } from './MenuItem';

// The account remembers which entries its customer uses.

const UPDATE_MENU_TOP_TRANSACTIONS = 'UPDATE_MENU_TOP_TRANSACTIONS';
const SHOWN = 4;

export async function executionCount({ codigo, texto = '', acao = '' }: MenuItem): Promise<void> {
  const { account } = KovUser;
  if (!account) return;
  const known = account.menuItens.find(({ idMenuItem }) => idMenuItem === codigo);
  if (known) await accounts.updateMenuItem(account, known);
  else await accounts.createMenuItem(account, { idMenuItem: codigo, code: codigo, desc: texto, action: acao });
  // The menu changes once it is covered: not under the customer's eyes, and not while they wait for what they have opened.
  setTimeout(() => EventBus.publish(UPDATE_MENU_TOP_TRANSACTIONS), SLIDING_TIME);
}

/** The most used entries first. What the bank no longer offers has no place among them. */
export function getTopTransactions(menu: MenuItem[]): MenuItem[] {
  const offered = leavesOf(menu).filter(({ bloqueado }) => !bloqueado);
  return [...(KovUser.account?.menuItens ?? [])]
    .sort((one, other) => other.hitCount - one.hitCount)
    .flatMap(({ idMenuItem }) => offered.find(({ codigo }) => codigo === idMenuItem) ?? [])
    .slice(0, SHOWN);
}

/** Follows the counts. */
export function useTopTransactions(menu: MenuItem[]): MenuItem[] {
  const [, draw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => EventBus.subscribe(UPDATE_MENU_TOP_TRANSACTIONS, draw, draw), []);
  return getTopTransactions(menu);
}
