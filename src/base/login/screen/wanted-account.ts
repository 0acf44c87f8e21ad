import { type AccountRecord, AccountManagerPersistenceAS as accounts, modeOf } from '@/core/accounts';
import { isTargetAccount } from '@/core/operations/audience';
import type { TargetAccount } from '@/core/records';
import { withCheckDigit } from '@/core/text';
import { LOGIN_MODE, type LoginModalParams } from '../flow/login-mode';
import type { NewAccountParams } from '../new-account/person-type';

// The account that the caller wants to use.

const findStored = (target: TargetAccount) => accounts.getAllAccounts().find((account) => isTargetAccount(target, account));

function findWanted({ selectedAccount, branch, number, holder = 1, enterpriseKey, cpf, chaveCliente }: LoginModalParams) {
  if (selectedAccount) return selectedAccount;
  if (enterpriseKey) return findStored({ enterpriseKey });
  if (cpf) return findStored({ cpf });
  if (chaveCliente) return findStored({ chaveCliente });
  if (!branch || !number) return undefined;
  // Some callers leave out the check digits, others only the hyphens before them.
  return accounts.getAccountByBranchAndNumber(branch, number, holder) ?? findStored({ branch, number, holder });
}

const isForOne = ({ loginMode, selectedAccount, branch, number, enterpriseKey, cpf, chaveCliente }: LoginModalParams) =>
  loginMode === LOGIN_MODE.LOGIN_WITH_ACCOUNT_MODE &&
  Boolean(selectedAccount || enterpriseKey || cpf || chaveCliente || (branch && number));

/**
 * The stored accounts that can log in, starting with the wanted one. Empty if only one account is allowed and it isn't stored.
 */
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

/** Applies the same restrictions to the form for new accounts. */
export function formLimits(params: LoginModalParams): NewAccountParams {
  const { showAccountType: accountTypesToShow, branch, number, holder, enterpriseKey, cpf, chaveCliente } = params;
  if (!isForOne(params) || params.selectedAccount) return { accountTypesToShow };
  const only = (kind: string, formParameters: NewAccountParams['formParameters']) => ({
    accountTypesToShow: [kind],
    formParameters,
    editingDisabled: true,
  });
  if (enterpriseKey) return only('pj', { enterpriseKey });
  if (cpf) return only('nc', { cpf });
  if (chaveCliente) return only('aai', { chaveCliente });
  return only('pf', { branch: withCheckDigit(branch), account: withCheckDigit(number), holder });
}
