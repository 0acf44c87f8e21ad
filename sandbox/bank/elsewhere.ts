import type { Meaning } from './ledger';
import { addUp } from './money';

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
