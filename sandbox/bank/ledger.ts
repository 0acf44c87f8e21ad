import { KovAccountType } from '@/core/accounts';
import type { Customer } from './customers';
import { refuse } from './requests/refuse';
import type { Scheduled } from './schedule';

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
  /** The feature's own name for what happened: the identifier of a Pix, the contract of a loan. */
  reference?: string;
}

export interface Account {
  owner: Customer;
  /** With their check digits: "1234-5". */
  branch: string;
  number: string;
  /** A code of `KovAccountType`. */
  type: string;
  /** Of savings. Its holder knows them as this variation of the current account, and requests name them by it. */
  variation?: string;
  currency: string;
  /** How far the balance may fall below zero. */
  overdraft: number;
  /** From the oldest to the newest. */
  entries: Entry[];
  /** What will come and go, the earliest first. */
  scheduled: Scheduled[];
  /** Money that has come but isn't in the balance yet. */
  blocked?: { amount: number; reason: string };
  readonly balance: number;
}

export function openAccount(terms: Pick<Account, 'owner' | 'branch' | 'number'> & Partial<Account>): Account {
  const account: Account = {
    type: KovAccountType.PADRAO,
    currency: 'BRL',
    overdraft: 0,
    entries: [],
    scheduled: [],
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
  /** Where the account that gets the money reads something else: "Pix recebido". */
  receivedAs?: string;
  /** Who is outside the bank; accounts inside name their owner. */
  counterpart?: string;
  reference?: string;
  /** It is refused rather than taken from the overdraft. */
  sparesOverdraft?: boolean;
}

/** A move as one of its two accounts reads it. */
export function seenFrom(account: Account, { from, to, amount, description, receivedAs, counterpart, reference }: Move) {
  return account === from
    ? { amount: -amount, description, counterpart: to?.owner.name ?? counterpart, reference }
    : { amount, description: receivedAs ?? description, counterpart: from?.owner.name ?? counterpart, reference };
}

export function checkAmount(amount: number): void {
  if (!Number.isSafeInteger(amount) || amount <= 0) throw refuse(422, 'Valor inválido');
}

let entries = 0;

/** Takes the money from one account and puts it on the other, or refuses and changes neither. */
export function move(order: Move & { date: Date }): void {
  const { from, to, amount, date } = order;
  checkAmount(amount);
  if (from === to) throw refuse(422, 'Escolha outra conta de destino');
  if (from && to && from.currency !== to.currency) throw refuse(422, 'As contas são de moedas diferentes');
  if (from && from.balance + (order.sparesOverdraft ? 0 : from.overdraft) < amount) throw refuse(422, 'Saldo insuficiente');
  const id = ++entries;
  for (const account of [from, to]) {
    if (!account) continue;
    const { amount: change, description, counterpart, reference } = seenFrom(account, order);
    account.entries.push({ id, date, amount: change, balance: account.balance + change, description, counterpart, reference });
  }
}

export const savingsOf = ({ accounts }: Customer) => accounts.filter(({ variation }) => variation);

export const findSavings = (customer: Customer, named?: string | number) =>
  savingsOf(customer).find(({ variation }) => variation === String(named));
