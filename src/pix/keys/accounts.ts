import { KovError } from '@/core/errors';
import { hasContent } from '@/core/request';
import { calculateModElevenDigit } from '@/core/text/account-number';
import { KovUser } from '@/core/user';
import { APPLICATION_CONTEXT, GENERAL_TEXTS } from './constants';
import { spelledOut } from './kinds';
import { getSavingAccounts, type KeyRecord } from './operations';

/** An account for a Pix key: the current account, or one of its savings accounts. */
export interface AccountEntry {
  accountName: string;
  accountIcon: string;
  /** Number of the savings account. 0 is the current account. */
  accountCode: number;
  accountBranchWithDigit: string;
  accountNumberWithDigit: string;
}

const { ACCOUNT_DATA } = APPLICATION_CONTEXT;

function kindOfVariation(variation: number) {
  if (variation >= 1 && variation <= 89) return ACCOUNT_DATA.SAVING_ACCOUNT;
  return variation >= 91 && variation <= 99 ? ACCOUNT_DATA.SAVREL_ACCOUNT : ACCOUNT_DATA.ACCOUNT;
}

/** In the directory, 1 is a current account and 2 a savings account. */
const defineTypeAccountToDict = (variation: number) => (kindOfVariation(variation) === ACCOUNT_DATA.ACCOUNT ? 1 : 2);

/** The account in the format for requests. */
export const accountFields = (variation = 0) => ({
  codigoTipoContaTransacaoNegocio: defineTypeAccountToDict(variation),
  numeroVariacaoPoupanca: variation,
});

type Part = 'branch' | 'number';

/**
 * The directory doesn't store check digits, so they come from the accounts with which the customer has logged in on this phone. They can
 * be an X, which can't be calculated.
 */
function withDigit(part: Part, asked?: number): string {
  const known = [KovUser.numbers, ...(KovUser.currentClient?.accounts ?? []).map(({ accountPF }) => accountPF)];
  const shown = asked ?? known[0][part];
  const digit = known.find((each) => each?.[part] === Number(shown))?.[`${part}_digit`];
  return shown ? `${shown}-${digit ?? calculateModElevenDigit(shown)}` : '';
}

/** The account that a key belongs to. A key without one gets the account in use. */
export function setAccountData(key: KeyRecord): AccountEntry {
  const variation = key.numeroVariacaoPoupanca ?? 0;
  const { NAME, ICON } = kindOfVariation(variation);
  return {
    accountName: NAME,
    accountIcon: ICON,
    accountCode: variation,
    accountBranchWithDigit: withDigit('branch', key.codigoAgenciaVinculado),
    accountNumberWithDigit: withDigit('number', key.numeroContaCorrenteVinculado),
  };
}

function partsOf({ accountBranchWithDigit, accountNumberWithDigit, accountCode }: AccountEntry) {
  const { AGENCY_PREFIX_LABEL, ACCOUNT_PREFIX_LABEL, SAVING_ACCOUNT_PREFIX_LABEL, VARIATION_PREFIX_LABEL } = GENERAL_TEXTS;
  const branch = `${AGENCY_PREFIX_LABEL} ${accountBranchWithDigit}`;
  if (accountCode <= 0) return [branch, `${ACCOUNT_PREFIX_LABEL} ${accountNumberWithDigit}`];
  return [branch, `${SAVING_ACCOUNT_PREFIX_LABEL} ${accountNumberWithDigit}`, `${VARIATION_PREFIX_LABEL} ${accountCode}`];
}

export const mountAccountAndAgencyLabel = (account: AccountEntry) => partsOf(account).join(' • ');

export const mountAccountAndAgencyAccessibilityLabel = (account: AccountEntry) =>
  spelledOut(account.accountName, ...partsOf(account))?.replaceAll('-', ' dígito ');

/** Starts with the current account, if there is one. */
export async function requestAccountList(): Promise<AccountEntry[]> {
  const savings = await getSavingAccounts();
  const { branch, number } = KovUser.numbers;
  if (!hasContent(savings) || !branch || !number) return [];
  const { listaVariacoes = [] } = savings;
  if (!Array.isArray(listaVariacoes)) throw new KovError('Falha ao carregar lista de contas.');
  const variations = KovUser.isContaPoupanca() ? listaVariacoes : [0, ...listaVariacoes];
  return variations.map((numeroVariacaoPoupanca) => setAccountData({ numeroVariacaoPoupanca }));
}

export const mappingAccountRadioItem = (account: AccountEntry) => ({
  id: String(account.accountCode),
  label: account.accountName,
  description: mountAccountAndAgencyLabel(account),
  accessibilityLabel: mountAccountAndAgencyAccessibilityLabel(account),
  means: account,
});
