import { KovAccountType } from '@/core/accounts';
import type { Customer } from './customers';
import { refuse } from './refuse';

/** All amounts are whole cents. */
export interface Entry {
  id: number;
  date: Date;
  /** Below zero when money left the account. */
  amount: number;
  /** What was on the account after this entry. */
  balance: number;
  description: string;
  /** Who is at the other end. */
  counterpart?: string;
}

export interface Account {
  owner: Customer;
  /** With their check digits: "1234-5". */
  branch: string;
  number: string;
  /** A code of `KovAccountType`. */
  type: string;
  currency: string;
  /** How far the balance may fall below zero. */
  overdraft: number;
  /** From the oldest to the newest. */
  entries: Entry[];
  readonly balance: number;
}

export function openAccount(terms: Pick<Account, 'owner' | 'branch' | 'number'> & Partial<Account>): Account {
  const account: Account = {
    type: KovAccountType.PADRAO,
    currency: 'BRL',
    overdraft: 0,
    entries: [],
    ...terms,
    get balance() {
      return this.entries.at(-1)?.balance ?? 0;
    },
  };
  terms.owner.accounts.push(account);
  return account;
}

export interface Move {
  /** Without it the money comes from outside the bank. */
  from?: Account;
  /** Without it the money leaves the bank. */
  to?: Account;
  amount: number;
  description: string;
  /** Who is outside the bank; accounts inside name their owner. */
  counterpart?: string;
  date?: Date;
}

let entries = 0;

/** Takes the money from one account and puts it on the other, or refuses and changes neither. */
export function move({ from, to, amount, description, counterpart, date = new Date() }: Move): void {
  if (!Number.isSafeInteger(amount) || amount <= 0) throw refuse(422, 'Valor inválido');
  if (from === to) throw refuse(422, 'Escolha outra conta de destino');
  if (from && to && from.currency !== to.currency) throw refuse(422, 'As contas são de moedas diferentes');
  if (from && from.balance + from.overdraft < amount) throw refuse(422, 'Saldo insuficiente');
  const id = ++entries;
  const write = (account: Account | undefined, change: number, other = counterpart) =>
    account?.entries.push({ id, date, amount: change, balance: account.balance + change, description, counterpart: other });
  write(from, -amount, to?.owner.name);
  write(to, amount, from?.owner.name);
}
