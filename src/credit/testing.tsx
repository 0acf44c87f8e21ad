import '@/bundles/qel-central-credito-pf-qelapp';
import { BUNDLES } from '@/core/bundles';
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { enterBundle, enterScreen, prepareHome } from '@/journeys/flow/testing-bundles';
import { sandbox } from '@/journeys/testing';
import type { Customer, Loan } from '@/sandbox';

type Who = Parameters<typeof sandbox.logIn>[0];

/** For test files about credit for persons. The tests start on 10 January 2027. */
export const preparePersonalCredit = (scenes?: Parameters<typeof prepareHome>[1]) =>
  prepareHome(new Date(2027, 0, 10, 12), scenes);

export const enterCredit = (who: Who, screen = 'CentralCreditAccountHolderLoanOptions', params = {}) =>
  enterBundle(BUNDLES.CREDITO, () => sandbox.logIn(who), screen, params);

/** The step that asks for the amount of a new loan. */
export const AMOUNT = 'CentralCreditAccountHolderNewLoan';
export const newestLoan = ({ loans }: Customer) => loans.at(-1) as Loan;

export async function askFor(amount: string) {
  await type('Valor do empréstimo', amount);
  await press('Simular');
}
export async function takeInstalments(count: number) {
  await press(new RegExp(`^${count} parcela`));
  await press('Continuar');
}

/** A line that needs neither documents nor guarantees. */
export const AUTOMATIC = { creditLineCodeToFilterOffers: 2997 };

/** Up to the choice of the insurance. */
export async function takeTwoYears() {
  await askFor('1.000,00');
  await press('Ver parcelas');
  await takeInstalments(24);
}

/**
 * Authorises the debits and accepts the general terms, which is needed for a customer's first loan. Payroll loans are deducted, so
 * the consent is a different one.
 */
export async function authorise(consent = 'Autorizo o débito das parcelas na minha conta') {
  await press(consent);
  await press('Autorizar e continuar');
  await press('Aceitar e continuar');
}
export async function signContract() {
  await press(/^Contratar R\$/);
  await type(/^Senha de 8 dígitos/, '11223344');
  await pressEnter();
}
export async function conclude(consent?: string) {
  await authorise(consent);
  await signContract();
  await see('Empréstimo contratado');
}

/** Enters the account that receives the money. */
export async function nameAccount(otherBank?: string) {
  await see('Tipo de conta');
  await press('Selecione');
  if (otherBank) await press('OUTROS BANCOS');
  await press(otherBank ?? 'ITAU UNIBANCO S.A.');
  await type('Agência sem dígito', '0318');
  await type('Conta com dígito', '771204');
  await press('Continuar');
}

/** For test files about credit for companies. The tests start on 15 May 2026. */
export const prepareCompanyCredit = (scenes: Parameters<typeof prepareHome>[1]) => prepareHome(new Date(2026, 4, 15, 12), scenes);

/** Returns the customer, the account and its balance at the start. */
export async function enterAsCompany(screen: string, who: Who = 'aurora') {
  const customer = await enterScreen(() => sandbox.logIn(who), screen);
  const [account] = customer.accounts;
  return { customer, account, before: account.balance };
}
export async function givePassword() {
  await type(/^Senha de 6 dígitos/, '112233');
  await pressEnter();
}
