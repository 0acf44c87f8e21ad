import { type AccountRecord, allClients, find, personal } from '@/core/accounts';

/** The phone may name an account when it starts the application. */
export interface Start {
  branch?: string;
  number?: string;
  holder?: string;
}

/** The named account, which may be missing on this phone, or without a name the one that logged in last. */
export function accountAtStart({ branch, number, holder }: Start): AccountRecord | undefined {
  if (branch && number && holder) return find(personal(branch, number, holder))?.account;
  return allClients()[0]?.accounts[0];
}
