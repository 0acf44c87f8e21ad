import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { StringUtil } from '@/core/text';
import { LOGIN_MODE, type LoginModalParams } from '../flow/login-mode';
import type { NewAccountParams } from '../new-account/person-type';

// Whom the caller of a login wants to log in.

function findWanted({ selectedAccount, branch, number, holder, enterpriseKey, cpf }: LoginModalParams) {
  if (selectedAccount) return selectedAccount;
  if (enterpriseKey) return accounts.getAccountByEnterpriseKey(enterpriseKey);
  if (cpf) return accounts.getAccountByCpf(cpf);
  return branch && number ? accounts.getAccountByBranchAndNumber(branch, number, holder ?? 1) : undefined;
}

const isForOne = ({ loginMode, selectedAccount, branch, number, enterpriseKey, cpf }: LoginModalParams) =>
  loginMode === LOGIN_MODE.LOGIN_WITH_ACCOUNT_MODE && Boolean(selectedAccount || enterpriseKey || cpf || (branch && number));

/** The phone's accounts that may log in, the wanted one first. None where only one will do and the phone doesn't know it. */
export function accountsFor(params: LoginModalParams): AccountRecord[] {
  const { showAccountType } = params;
  const known = accounts
    .getAllAccounts()
    .filter((account) => !showAccountType || showAccountType.includes(modeOf(account).toLowerCase()));
  const wanted = findWanted(params);
  const isWanted = ({ idAccount }: AccountRecord) => idAccount === wanted?.idAccount;
  const first = known.filter(isWanted);
  return isForOne(params) ? first : [...first, ...known.filter((account) => !isWanted(account))];
}

/** The same limits for the form in which an account is typed. */
export function formLimits(params: LoginModalParams): NewAccountParams {
  const { showAccountType: accountTypesToShow, branch, number, holder, enterpriseKey, cpf } = params;
  if (!isForOne(params) || params.selectedAccount) return { accountTypesToShow };
  const only = (kind: string, formParameters: NewAccountParams['formParameters']) => ({
    accountTypesToShow: [kind],
    formParameters,
    editingDisabled: true,
  });
  if (enterpriseKey) return only('pj', { enterpriseKey });
  if (cpf) return only('nc', { cpf });
  const write = StringUtil.adjustBranchOrAccountDigitVerifier;
  return only('pf', { branch: write(branch), account: write(number), holder });
}
