import { typeOf, typeOfMode } from '@/base/login/screen/account-types';
import { KovUser } from '@/core/user';

/** Describes the account to which the menu belongs. Users of a company may be working with one of its accounts. */
export function getAccountDescriptor(): string {
  const { account, currentAccountPFFromPJ: accountPF } = KovUser;
  if (!account) return '';
  return accountPF ? typeOfMode('PF').describe({ ...account, accountPF }) : typeOf(account).describe(account);
}

/** The short form, such as "Conta 45678-9". */
export const getShortAccountDescriptor = () => getAccountDescriptor().split(' · ').at(-1);
