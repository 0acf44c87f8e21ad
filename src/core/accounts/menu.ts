import type { AccountRecord, ClientRecord, UsedMenuItem } from '@/core/records';
import { changeAccount } from './change';
import { findWhere } from './find';

// Which menu entries a customer has used on each account, and how often.

export const findAccountOfMenuItem = (clients: ClientRecord[], { idMenuItem }: UsedMenuItem) =>
  findWhere(({ menuItens }) => menuItens.some((item) => item.idMenuItem === idMenuItem), clients)?.account;

export async function createMenuItem(account: AccountRecord, entry: object): Promise<UsedMenuItem> {
  const { idMenuItem, code, desc, action } = entry as UsedMenuItem;
  const item = { idMenuItem, code, desc, action, hitCount: 1 };
  await changeAccount(account, ({ menuItens }) => ({ menuItens: [...menuItens, item] }));
  return item;
}

export async function countMenuItem(account: AccountRecord, item: UsedMenuItem): Promise<UsedMenuItem> {
  item.hitCount += 1;
  await changeAccount(account, ({ menuItens }) => {
    const index = menuItens.findLastIndex(({ idMenuItem }) => idMenuItem === item.idMenuItem);
    return { menuItens: index < 0 ? [...menuItens, item] : menuItens.map((each, at) => (at === index ? item : each)) };
  });
  return item;
}

/** Entries without a code come from an older menu. Their ids mean nothing in today's. */
export async function dropOldMenu(account: AccountRecord): Promise<void> {
  if (account.menuItens.some(({ code }) => !code)) await changeAccount(account, () => ({ menuItens: [] }));
}
