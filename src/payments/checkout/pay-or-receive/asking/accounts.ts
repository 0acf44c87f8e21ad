import {
  type AccountPF,
  type AccountRecord,
  AccountManagerPersistenceAS as accounts,
  type ClientRecord,
  type CompanyAccount,
} from '@/core/accounts';
import { readCompanyAccounts } from '@/core/accounts/numbers';
import { customerNumber, KovUser } from '@/core/user';
import type { TokenAnswer } from './operations';

export const COMPANY_PILOT = 'PAGAR_RECEBER_PJ_NAO_LOGADO';

/** The selected account, as passed to the form. */
export interface Chosen {
  selectedAccount?: AccountRecord;
  selectedPjAccount?: CompanyAccount;
  /** Whether the customer of the account is logged in. */
  logged?: boolean;
}

/** The account that receives the money. */
export interface Receiver {
  account: AccountRecord;
  /** Undefined if a company hasn't chosen one of its accounts yet. */
  numbers?: AccountPF;
}

export const isCompany = (account: AccountRecord) => Boolean(account.accountPJ?.idAccountPJ);

/** Without a selection, it is the current account. */
export function receiverOf({ selectedAccount, selectedPjAccount }: Chosen = {}): Receiver | undefined {
  const account = selectedAccount ?? KovUser.account;
  if (!account) return undefined;
  if (!isCompany(account)) return { account, numbers: account.accountPF };
  const [chosen] = readCompanyAccounts(selectedPjAccount && [selectedPjAccount]);
  return { account, numbers: selectedAccount ? chosen : KovUser.currentAccountPFFromPJ };
}

export const isLoggedInAs = ({ idAccount }: AccountRecord) => KovUser.account?.idAccount === idAccount;

export const isSameAccount = (one: AccountPF, other: AccountPF) => one.branch === other.branch && one.number === other.number;

export const isTokenOf = ({ branch, number }: AccountPF, { agencia, conta }: TokenAnswer) =>
  agencia === branch && conta === number;

export const companyAccountsOf = (account: AccountRecord) => accounts.findClientForAccount(account)?.contas ?? [];

export const canReceive = (account: AccountRecord) =>
  Boolean(account.accountPF?.idAccountPF) ||
  (isCompany(account) && accounts.isFeaturePilot(COMPANY_PILOT, account) && companyAccountsOf(account).length > 0);

export const writeNumbers = ({ branch, branch_digit, number, number_digit }: AccountPF) =>
  `Agência ${branch}-${branch_digit} · Conta ${number}-${number_digit}`;

export const keyOf = ({ accountAAI, accountPJ }: AccountRecord) => accountAAI?.chaveCliente || accountPJ?.enterpriseKey;

export function getAccountAccessibilityText(account: AccountRecord): string {
  if (keyOf(account)) return `${account.nickname} - Chave: ${keyOf(account)}`;
  const { branch, branch_digit, number, number_digit } = account.accountPF;
  return `${account.nickname} - Agência: ${branch}. Dígito ${branch_digit}. Conta-corrente: ${number}. Dígito ${number_digit}`;
}

export type Requester = AccountRecord & Pick<ClientRecord, 'mciPJ'>;

export const customerNumberOf = (requester: Requester) =>
  customerNumber({
    mciPJ: requester.mciPJ || requester.accountPJ?.mciPJ,
    mci: requester.mci || accounts.findClientForAccount(requester)?.mci || '',
  });
