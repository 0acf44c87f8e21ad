import type { AccountAAI, AccountMode, AccountNC, AccountPF, AccountPJ, AccountRecord } from '@/core/records';
import { withoutDigit } from './numbers';

/** The fields that identify an account, named as in the record of its mode. */
export type AccountIdentity =
  | { mode: 'PF'; branch: number | undefined; number: number | undefined; holder: number | undefined }
  | { mode: 'PJ'; enterpriseKey: string | undefined }
  | { mode: 'PJ'; mciPF: string | number; mciPJ: string | number }
  | { mode: 'NC'; cpf: string | undefined }
  | { mode: 'AAI'; enterpriseKey: string | undefined };

export function modeOf(account?: AccountRecord | null): AccountMode {
  if (account?.accountAAI?.chaveCliente) return 'AAI';
  if (account?.accountPJ?.idAccountPJ) return 'PJ';
  if (account?.accountNC?.idAccountNC) return 'NC';
  return 'PF';
}

/** The part of an account record that is specific to its mode. */
export type ModeRecord = AccountPF | AccountPJ | AccountNC | AccountAAI;

export function idOf(record: ModeRecord): string {
  const { chaveCliente, enterpriseKey, cpf, branch, number, holder } = record as AccountAAI & AccountPJ & AccountNC & AccountPF;
  return chaveCliente ?? enterpriseKey ?? cpf ?? [branch, number, holder].join('-');
}

/** The name of the member that holds the record of a mode: "accountPF" for "PF". */
export const memberOf = (mode: AccountMode) => `account${mode}` as const;

export const modeRecord = (account: AccountRecord): ModeRecord => account[memberOf(modeOf(account))] ?? {};

export function identityOf(account: AccountRecord): AccountIdentity {
  const mode = modeOf(account);
  switch (mode) {
    case 'PF': {
      const { branch, number, holder } = account.accountPF;
      return { mode, branch, number, holder };
    }
    case 'PJ':
      return { mode, enterpriseKey: account.accountPJ.enterpriseKey };
    case 'NC':
      return { mode, cpf: account.accountNC.cpf };
    case 'AAI':
      return { mode, enterpriseKey: account.accountAAI?.enterpriseKey };
  }
}

/** A person's account as login forms, messages and links write it: with check digits ("1234-5") or without. */
export const personal = (branch: string | number, number: string | number, holder: string | number): AccountIdentity => ({
  mode: 'PF',
  branch: withoutDigit(branch),
  number: withoutDigit(number),
  holder: Number(holder),
});

/** An absent or empty key matches no account. */
export function same(account: AccountRecord, { mode, ...keys }: AccountIdentity): boolean {
  const record: Record<string, unknown> = { ...account[memberOf(mode)] };
  return Object.entries(keys).every(([name, value]) => Boolean(value) && record[name] === value);
}
