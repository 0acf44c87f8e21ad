import { KovError } from '@/core/errors';
import { hasContent } from '@/core/request';
import { KovUser } from '@/core/user';
import { spelledOut } from './kinds';
import { getSavingAccounts, type KeyRecord } from './operations';

/** An account that a key can lead to: the current account, or a savings variation under the same number. */
export interface AccountEntry {
  name: string;
  iconName: string;
  /** 0 is the current account. */
  variation: number;
  /** With their check digits. */
  branch: string;
  number: string;
}

const ACCOUNT_DATA = {
  ACCOUNT: { name: 'Conta corrente', iconName: 'fin-bank-account' },
  SAVING_ACCOUNT: { name: 'Poupança', iconName: 'coins' },
  SAVREL_ACCOUNT: { name: 'Poupança Savrel', iconName: 'coins' },
};

function kindOfVariation(variation: number) {
  if (variation >= 1 && variation <= 89) return ACCOUNT_DATA.SAVING_ACCOUNT;
  return variation >= 91 && variation <= 99 ? ACCOUNT_DATA.SAVREL_ACCOUNT : ACCOUNT_DATA.ACCOUNT;
}

/** How requests name the account. The directory's types are 1, current, and 2, savings. */
export const accountFields = (variation = 0) => ({
  codigoTipoContaTransacaoNegocio: kindOfVariation(variation) === ACCOUNT_DATA.ACCOUNT ? 1 : 2,
  numeroVariacaoPoupanca: variation,
});

export function calculateModElevenDigit(value: number | string): string {
  const sum = [...String(value)].reverse().reduce((total, digit, place) => total + Number(digit) * (2 + (place % 8)), 0);
  return String(((sum * 10) % 11) % 10);
}

const defineCurrentLoggedAccount = () => (KovUser.isPJ() ? KovUser.currentAccountPFFromPJ : KovUser.account?.accountPF) ?? {};

/** The directory keeps no check digits. The login's are the ones on the customer's card, which may be an X. */
function withDigit(number?: number, logged?: number, loggedDigit?: number | 'X'): string {
  const shown = number ?? logged;
  if (shown === undefined) return '';
  const isLogged = Number(shown) === logged && loggedDigit !== undefined;
  return `${shown}-${isLogged ? loggedDigit : calculateModElevenDigit(shown)}`;
}

/** Where the key leads. One that names no account yet leads to the one in use. */
export function accountOf(key: KeyRecord): AccountEntry {
  const { branch, branch_digit, number, number_digit } = defineCurrentLoggedAccount();
  const variation = key.numeroVariacaoPoupanca ?? 0;
  return {
    ...kindOfVariation(variation),
    variation,
    branch: withDigit(key.codigoAgenciaVinculado, branch, branch_digit),
    number: withDigit(key.numeroContaCorrenteVinculado, number, number_digit),
  };
}

const partsOf = ({ branch, number, variation }: AccountEntry) =>
  variation > 0 ? [`Agência ${branch}`, `Poupança ${number}`, `Variação ${variation}`] : [`Agência ${branch}`, `Conta ${number}`];

export const mountAccountAndAgencyLabel = (account: AccountEntry) => partsOf(account).join(' • ');

export const spokenAccount = (account: AccountEntry) =>
  spelledOut(account.name, ...partsOf(account))?.replaceAll('-', ' dígito ');

/** The current account first, if the customer has one. */
export async function requestAccountList(): Promise<AccountEntry[]> {
  const savings = await getSavingAccounts();
  const { branch, number } = defineCurrentLoggedAccount();
  if (!hasContent(savings) || !branch || !number) return [];
  const { listaVariacoes = [] } = savings;
  if (!Array.isArray(listaVariacoes)) throw new KovError('Falha ao carregar lista de contas.');
  const variations = KovUser.isContaPoupanca() ? listaVariacoes : [0, ...listaVariacoes];
  return variations.map((numeroVariacaoPoupanca) => accountOf({ numeroVariacaoPoupanca }));
}

export const accountChoice = (account: AccountEntry) => ({
  id: String(account.variation),
  label: account.name,
  description: mountAccountAndAgencyLabel(account),
  accessibilityLabel: spokenAccount(account),
  value: account,
});
