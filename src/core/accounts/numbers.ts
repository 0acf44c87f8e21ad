import type { AccountPF, AccountRecord, ClientRecord, CompanyAccount } from '@/core/records';
import { withCheckDigit } from '@/core/text/account-number';

// Servers write a branch or an account as one text that ends in the check digit, with or without
// a hyphen before it: "1234-5", "12345", "1234-X".

const fields = ['branch', 'branch_digit', 'number', 'number_digit', 'holder'] as const;
type Numbers = Required<Pick<AccountPF, (typeof fields)[number]>>;

function split(text: string): [number: number, digit: number | 'X'] {
  const [number, digit] = withCheckDigit(text).split('-');
  return [Number(number), digit === 'X' ? digit : Number(digit)];
}

export function readAccountPF(agencia: string, conta: string, titularidade: string | number): Numbers & { idAccountPF: string } {
  const [branch, branch_digit] = split(agencia);
  const [number, number_digit] = split(conta);
  const numbers: Numbers = { branch, branch_digit, number, number_digit, holder: Number(titularidade) };
  return { idAccountPF: fields.map((field) => numbers[field]).join('-'), ...numbers };
}

export const sameNumbers = (a: AccountPF, b: AccountPF): boolean => fields.every((field) => a[field] === b[field]);

/** Adds the account to the list, unless it is in it already. */
export const withSubAccount = (subs: AccountPF[], sub: AccountPF): AccountPF[] =>
  subs.some((each) => sameNumbers(each, sub)) ? subs : [...subs, sub];

/** Reads a branch or account number as people type it: only a digit behind a hyphen is a check digit. */
export const withoutDigit = (value?: string | number): number => Number(String(value).split('-')[0]);

/** Copies the check digits from the texts, if they are for the same branch and number. */
export function correctDigits(child: AccountPF, agencia: string, conta: string): AccountPF {
  const { branch, branch_digit, number, number_digit } = readAccountPF(agencia, conta, 0);
  if (branch === child.branch && number === child.number) Object.assign(child, { branch_digit, number_digit });
  return child;
}

export const readCompanyAccounts = (entries?: CompanyAccount[] | null): AccountPF[] =>
  (entries ?? []).map((entry) => readAccountPF(entry.dependenciaOrigem, entry.numeroContratoOrigem, entry.titularidade));

/** The accounts that a company's key opens, as the last login returned them. Before the first login: those added by hand. */
export const subAccountsOf = (client: ClientRecord, account: AccountRecord): AccountPF[] =>
  client.contas?.length ? readCompanyAccounts(client.contas) : (account.accountPJ.accounts ?? []);
