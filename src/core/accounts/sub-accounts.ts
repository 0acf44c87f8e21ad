/*
 * Finds, adds and replaces the personal accounts listed under a company account. Both edits go
 * through `change`, which builds a new list and hands it to `changeAccount`; without a matching
 * company nothing is stored and the result is false.
 */
import type { AccountPF } from '@/core/records';
import { changeAccount } from './change';
import { findCompany } from './find';
import { sameNumbers, withSubAccount } from './numbers';

async function change(enterpriseKey: string | undefined, next: (subs: AccountPF[]) => AccountPF[]): Promise<boolean> {
  const company = findCompany(enterpriseKey);
  if (!company) return false;
  const accounts = next(company.accountPJ.accounts ?? []);
  return changeAccount(company, ({ accountPJ }) => ({ accountPJ: { ...accountPJ, accounts } }));
}

export const findSubAccount = (sub: AccountPF, enterpriseKey: string) =>
  findCompany(enterpriseKey)?.accountPJ.accounts?.find((each) => sameNumbers(each, sub));

/**
 * `enterpriseKey` is used only when `chavePJ` is null or undefined.
 */
export const addSubAccount = (sub: AccountPF, company: { chavePJ?: string; enterpriseKey?: string }) =>
  change(company.chavePJ ?? company.enterpriseKey, (subs) => withSubAccount(subs, sub));

export const replaceSubAccount = (sub: AccountPF, enterpriseKey: string) =>
  change(enterpriseKey, (subs) => subs.map((each) => (sameNumbers(each, sub) ? sub : each)));
