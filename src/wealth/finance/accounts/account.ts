import { scopedStore } from '@/core/state';
import { type Cents, Money, OWN_BANK } from '@/core/text';
import { KovUser } from '@/core/user';
import { matchesText } from '@/design-system/search/matchesText';
import { type Bank, KOV_ID } from '../banks/institutions';
import type { AccountBalance } from '../statement/operations';
import type { LinkedAccount, LinkedBalance, OwnAccount } from './operations';
import { accountText } from './texts';

/** An account at any bank, with the data for lists and for loading its statement. */
export interface BankAccount {
  /** The list of other banks' accounts doesn't contain the bank's code. */
  bank: Pick<Bank, 'brand' | 'name'> & { code?: number };
  branch: number;
  number: number;
  digit?: string;
  /** The holder's number at this bank, or the account's own code at another bank. */
  holder?: string;
  /** The number of the consent with which another bank shares the account. */
  shareNumber?: number;
  /** In cents. */
  balance: Cents | 'loading' | 'unknown';
  updated?: string;
}

/** The account whose statement is shown. */
export const SelectedBankAccount = scopedStore('customer', (): { account?: BankAccount } => ({}));

const balanceOf = (told: Partial<LinkedBalance>) => ({
  balance:
    told.indicadorSaldoAtualizado === 'E'
      ? ('unknown' as const)
      : (Money.cents(told.valorSaldoDisponivel) ?? ('unknown' as const)),
  updated: told.timestampAtualizacaoInformacao,
});

/** The holder's number is only known for company logins. */
function holderOf({ dependenciaOrigem, numeroContratoOrigem }: OwnAccount): number {
  const is = (withDigit: string, number: number) => Number(withDigit.split('-')[0]) === Number(number);
  const known = KovUser.accountListPJ?.findLast(
    (each) => is(each.dependenciaOrigem, dependenciaOrigem) && is(each.numeroContratoOrigem, numeroContratoOrigem),
  );
  return Number(known?.titularidade ?? 0);
}

export const readOwnAccount = (account: OwnAccount): BankAccount => ({
  bank: { code: Number(OWN_BANK.code), brand: KOV_ID, name: 'Kovara' },
  branch: account.dependenciaOrigem,
  number: account.numeroContratoOrigem,
  digit: account.dvNumeroContratoOrigem,
  holder: String(holderOf(account)),
  shareNumber: 0,
  ...balanceOf(account),
});

/** `balances` is undefined while they are loading. */
export function readLinkedAccount(account: LinkedAccount, balances?: LinkedBalance[]): BankAccount {
  const brand = account.numeroMarcaParticipanteOpenFinance;
  const code = String(account.codigoContaParticipanteOpenFinance);
  const told = balances?.find(
    (each) => each.numeroMarcaParticipanteOpenFinance === brand && String(each.codigoContaParticipanteOpenFinance) === code,
  );
  return {
    bank: { brand, name: account.nomeInstituicao },
    branch: Number(account.codigoAgenciaTitular ?? 0),
    number: Number(account.codigoContaTitular ?? 0),
    digit: account.digitoVerificadorContaTitular,
    holder: code,
    shareNumber: account.numeroSequenciaAutorizacaoCompartilhamentoOpenFinance,
    ...(told ? balanceOf(told) : { balance: balances ? 'unknown' : 'loading' }),
  };
}

export const readAccountBalance = (account: AccountBalance): BankAccount => ({
  bank: {
    code: account.codigoInstituicaoParticipante,
    brand: account.numeroMarcaParticipanteOpenbanking,
    name: account.nomeInstituicaoParticipante,
  },
  branch: Number(account.codigoAgenciaDetentorConta ?? 0),
  number: Number(account.codigoContaTitular ?? 0),
  digit: account.digitoVerificadorContaTitular,
  balance: Money.cents(account.valorSaldoDisponivelComAplicacao) ?? 'unknown',
});

/** The list of balances doesn't contain the account's code and consent, without which another bank sends no statement. */
export function withConsent(account: BankAccount, linked: LinkedAccount[] = []): BankAccount {
  const { holder, shareNumber } =
    linked
      .map((each) => readLinkedAccount(each))
      .find(
        ({ bank, branch, number }) => bank.brand === account.bank.brand && branch === account.branch && number === account.number,
      ) ?? {};
  return { ...account, holder, shareNumber };
}

/** For `FinanceEntryList`: only the entries of this account, even if its bank is hidden elsewhere. */
export const entriesOf = ({ bank, branch, number, holder, shareNumber }: BankAccount, allBanks: Bank[]) => ({
  banks: allBanks.filter(({ brand }) => brand === bank.brand),
  filter: {
    codigoAgenciaOrigem: branch,
    numeroContaOrigem: number,
    codigoTitularidade: holder,
    numeroSequenciaAutorizacaoCompartilhamento: shareNumber,
  },
});

/** Groups accounts by bank, in the order in which the banks first appear. */
export function byBank(accounts: BankAccount[]): BankAccount[][] {
  const keyOf = ({ bank }: BankAccount) => `${bank.code}/${bank.brand}`;
  return [...new Set(accounts.map(keyOf))].map((key) => accounts.filter((account) => keyOf(account) === key));
}

export const matching = (accounts: BankAccount[], term: string) =>
  accounts.filter((account) => matchesText(term, accountText(account).text, account.bank.name));
