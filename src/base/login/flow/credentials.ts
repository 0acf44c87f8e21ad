import { type AccountIdentity, type AccountRecord, find, modeOf, personal } from '@/core/accounts';
import { withCheckDigit } from '@/core/text/account-number';
import type { PersonalAccount } from '../operations';

/** Identifies the customer, with the names that the login service expects for each kind. */
export type Credentials =
  | ({ mode: 'PF' } & PersonalAccount)
  | { mode: 'PJ'; enterpriseKey: string; newId?: boolean }
  // `loginType` is only set for accounts that aren't stored yet.
  | { mode: 'NC'; cpf: string; loginType?: string }
  | { mode: 'AAI'; chave: string };

/** Branch and account numbers in requests have their check digit, but no hyphen before it. */
export const withoutHyphen = <T extends string | undefined>(number: T) => number?.replace('-', '') as T;

export function credentialsOf(account: AccountRecord): Credentials {
  const mode = modeOf(account);
  switch (mode) {
    case 'PF': {
      const { branch, branch_digit, number, number_digit, holder = 1 } = account.accountPF;
      return { mode, agencia: `${branch}${branch_digit}`, conta: `${number}${number_digit}`, titularidade: holder };
    }
    case 'PJ': {
      const { enterpriseKey = '', newId } = account.accountPJ;
      return { mode, enterpriseKey, newId };
    }
    case 'NC':
      return { mode, cpf: account.accountNC.cpf ?? '' };
    case 'AAI':
      return { mode, chave: account.accountAAI?.chaveCliente ?? '' };
  }
}

function identityOf(who: Credentials): AccountIdentity {
  switch (who.mode) {
    case 'PF':
      return personal(withCheckDigit(who.agencia), withCheckDigit(who.conta), who.titularidade);
    case 'PJ':
      return { mode: 'PJ', enterpriseKey: who.enterpriseKey };
    case 'NC':
      return { mode: 'NC', cpf: who.cpf };
    case 'AAI':
      return { mode: 'AAI', enterpriseKey: who.chave };
  }
}

/** The account's record on the phone, if it has logged in here before. */
export const storedAccount = (who: Credentials) => find(identityOf(who))?.account;
