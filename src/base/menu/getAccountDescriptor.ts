import { typeOf, typeOfMode } from '@/base/login/screen/account-types';
import { KovUser } from '@/core/user';

/** Whose menu it is. A company's login may work on an individual account. */
export function getAccountDescriptor(): string {
  const { account, currentAccountPFFromPJ: accountPF } = KovUser;
  if (!account) return '';
  return accountPF ? typeOfMode('PF').describe({ ...account, accountPF }) : typeOf(account).describe(account);
}

/** Its last part, where there is little room: "Conta 45678-9". */
export const getShortAccountDescriptor = () => getAccountDescriptor().split(' · ').at(-1);
