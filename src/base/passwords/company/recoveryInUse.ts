import { CHANGE_ACCESS_PASSWORD, CHANGE_TRANSACTIONAL_PASSWORD } from '@/base/login';
import { KovUser } from '@/core/user';
import { PasswordType } from '../kinds';
import type { RecoverParams } from './prepareRegistration';

/** For a company's user who is logged in: either the key's password or that of the current account. */
export function recoveryInUse(passwordType?: PasswordType): RecoverParams {
  const { account, currentAccountPFFromPJ: used } = KovUser;
  const user = { nickname: account?.nickname, enterpriseKey: account?.accountPJ.enterpriseKey };
  if (passwordType !== PasswordType.SixDigits) return { ...user, type: CHANGE_ACCESS_PASSWORD };
  return {
    ...user,
    type: CHANGE_TRANSACTIONAL_PASSWORD,
    dependenciaOrigem: `${used?.branch}${used?.branch_digit}`,
    numeroContratoOrigem: `${used?.number}${used?.number_digit}`,
  };
}
