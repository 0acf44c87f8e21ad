import { shift } from '@/core/date/shift';
import { OWN_BANK } from '@/core/text';
import type { Bank } from './bank';
import type { Customer } from './customers';
import { type Account, findNamed, type NamedAccount, newAccount } from './ledger';
import { refuse } from './requests/refuse';

export interface OtherBank {
  code: number;
  /** Its number in the central bank's payment system. */
  ispb: string;
  /** Its number in Open Finance. */
  brand: number;
  name: string;
}

export const otherBanks = {
  serraAzul: { code: 318, ispb: '61207745', brand: 21, name: 'Serra Azul' },
  nuvem: { code: 402, ispb: '19040655', brand: 22, name: 'Nuvem' },
};

/** Banks may share a customer's data for a year, and then need a new consent. */
export const endOfConsent = (given: Date) => shift(given, 12, 'M');

interface Named extends NamedAccount {
  /** Its code or its ISPB. */
  bank: string | number;
  number: string;
}

/**
 * A customer's account at another bank. The money that they send there arrives, and still belongs to them. If the sandbox doesn't know
 * the account, it's a new one that nobody sees.
 */
export function accountElsewhere(owner: Customer, { bank, ...named }: Named): Account {
  const at = Object.values(otherBanks).find(({ code, ispb }) => [code, Number(ispb)].includes(Number(bank)));
  const there = owner.otherAccounts.filter((each) => each.bank === at);
  const isMistyped = there.length > 0;
  const other = at ?? { code: Number(bank), ispb: '', brand: 0, name: '' };
  return findNamed(there, named) ?? newAccount({ owner, branch: '', number: named.number, bank: other, isMistyped });
}

/** The account of whoever has this CPF or CNPJ. Undefined if they aren't a customer here. */
export function accountElsewhereOf(bank: Bank, document: string | undefined, named: Named): Account | undefined {
  return bank.readAs(document, (owner) => accountElsewhere(owner, named));
}

/** The account that a customer names for getting money. At this bank it has to be theirs; the others check that themselves. */
export function receiverOf(customer: Customer, named: Named): Account {
  if (!OWN_BANK.is(named.bank)) return accountElsewhere(customer, named);
  const own = findNamed(customer.accounts, named);
  if (!own) throw refuse(422, 'Esta conta não é sua', { providencia: 'Confira a agência e a conta.' });
  return own;
}
