import { OWN_BANK } from '@/core/text';
import type { Customer } from './customers';
import type { Account, Meaning } from './ledger';
import { addUp } from './money';
import { refuse } from './requests/refuse';

export interface OtherBank {
  code: number;
  /** Its number in Open Finance. */
  brand: number;
  name: string;
}

export const otherBanks = {
  serraAzul: { code: 318, brand: 21, name: 'Serra Azul' },
  nuvem: { code: 402, brand: 22, name: 'Nuvem' },
};

/** A customer's account at another bank. */
export interface OtherAccount {
  bank: OtherBank;
  branch: string;
  number: string;
  /** In cents, before the payments below. */
  balance: number;
  /** What the customer has paid from there through this bank. */
  sent: { date: Date; amount: number; description: string; meaning?: Meaning }[];
}

export const otherAccount = (bank: OtherBank, branch: string, number: string, balance: number): OtherAccount => ({
  bank,
  branch,
  number,
  balance,
  sent: [],
});

export const balanceElsewhere = ({ balance, sent }: OtherAccount) => balance - addUp(sent.map(({ amount }) => amount));

/** The account that a customer names for getting money. At this bank it has to be theirs; the others check that themselves. */
export function receiverOf({ accounts }: Customer, named: { bank: string | number; number: string }): Account | 'another bank' {
  if (!OWN_BANK.is(named.bank)) return 'another bank';
  const own = accounts.find(({ number }) => number === named.number);
  if (!own) throw refuse(422, 'Esta conta não é sua', { providencia: 'Confira a agência e a conta.' });
  return own;
}
