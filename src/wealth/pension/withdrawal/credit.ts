/*
 * Works out which account receives the money and turns the draft of a withdrawal into the body of
 * its confirmation. The account is picked in accountOf alone, so what accountFacts shows and what
 * makeBodyRequisition sends can't drift apart. The current account is read from KovUser at each
 * call, not kept in the draft.
 */
import { optional } from '@/core/query';
import { countOf, isYes, Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { fact } from '@/journeys/pages/Details';
import type { Withdrawal } from './flow';
import { getContacts, type Savings, type WithdrawalBody } from './operations';

const NOT_REGISTERED = 'Não cadastrado.';

/** The account for the money, and the contact details for notifications. */
export interface Credit {
  isPoupanca: boolean;
  variation?: number;
  email: string;
  ddd: string;
  telefone: string;
  /** The contact details couldn't be loaded, so nobody knows whether there are any. */
  isContactUnknown?: boolean;
}

/**
 * Takes the entry marked as the main one, or else the first. An absent or empty list gives
 * undefined, so callers need a fallback.
 */
const filterPhoneEmail = <T extends { indicadorPrincipal?: string }>(list: T[] = []): T | undefined =>
  list.find(({ indicadorPrincipal }) => isYes(indicadorPrincipal)) ?? list[0];

/** Contact details aren't required for a withdrawal, so it goes on without them. */
export async function getPhoneNumber() {
  const contacts = await optional(getContacts());
  const { listaEmails, listaTelefonesBrasil } = contacts ?? {};
  const phone = filterPhoneEmail(listaTelefonesBrasil);
  return {
    email: filterPhoneEmail(listaEmails)?.email ?? NOT_REGISTERED,
    ddd: phone?.ddd ?? '',
    telefone: phone?.numero ?? NOT_REGISTERED,
    isContactUnknown: !contacts,
  };
}

export const filterAccount = (savings: Savings[] = []) =>
  savings
    .filter((each) => each.numeroContaCorrenteVinculado === KovUser.account?.accountPF.number)
    .map(({ numeroVariacao }) => numeroVariacao);

/** Calculates the check digit with modulus 11. The weights start at 9 for the last digit, and fall. */
function calcularDigito(number: number): string {
  // After weight 2, at the eighth digit from the right, the weights start at 9 again. For 51 the
  // sum is 1 × 9 + 5 × 8 = 49, which leaves 5. For 6 it's 54, which leaves 10 and is written as X.
  const rest = [...String(number)].reverse().reduce((sum, digit, place) => sum + Number(digit) * (9 - (place % 8)), 0) % 11;
  return rest === 10 ? 'X' : String(rest);
}

function accountOf({ isPoupanca, variation }: Credit) {
  // Compared with undefined because a variation of 0 would fail a plain truth test.
  if (isPoupanca && variation !== undefined) return { textoConta: variation, textoDigitoConta: calcularDigito(variation) };
  const { number, number_digit } = KovUser.account?.accountPF ?? {};
  return { textoConta: number, textoDigitoConta: number_digit };
}

export function accountFacts(credit: Credit) {
  const { textoConta, textoDigitoConta } = accountOf(credit);
  return fact(credit.isPoupanca ? 'Poupança' : 'Conta corrente', `${KovUser.agencia} • ${textoConta}-${textoDigitoConta}`);
}

export const writeCreditDays = (days?: number) =>
  days === undefined ? undefined : `Crédito em ${countOf(days, 'dia útil', 'dias úteis')}`;

/**
 * The draft counts in cents and the service in reais, so an amount of 150000 goes out as 1500.
 */
export const makeBodyRequisition = (
  { item, amount }: Withdrawal,
  numeroSimulacao: number,
  isTotal: boolean,
  credit: Credit,
): WithdrawalBody => ({
  numeroSimulacao,
  numeroMatricula: item.textoMatricula,
  ...accountOf(credit),
  textoEmail: credit.email,
  textoTelefoneRegiao: credit.ddd,
  textoTelefone: credit.telefone,
  numeroTipoConta: credit.isPoupanca ? 2 : 1,
  codigoTipoComando: isTotal ? 1 : 2,
  valorResgate: Money.reais(amount),
});
