import { BUNDLES } from '@/core/bundles';
import { press, see, type } from '@/journeys/flow/testing';
import { enterBundle } from '@/journeys/flow/testing-bundles';

export const enterCredit = <C,>(logIn: () => Promise<C>, screen = 'CentralCreditAccountHolderLoanOptions', params = {}) =>
  enterBundle(BUNDLES.CREDITO, logIn, screen, params);

/** The debit authorisation and the general clauses, for somebody's first loan. */
export async function authorise() {
  await press('Autorizo o débito das parcelas na minha conta');
  await press('Autorizar e continuar');
  await press('Aceitar e continuar');
}

export async function signContract() {
  await press(/^Contratar R\$/);
  await type(/^Senha de 8 dígitos/, '11223344');
  await press(/^Confirmar$/i);
}

/** The account that the money goes to. */
export async function nameAccount(bank = 'ITAU UNIBANCO S.A.') {
  await see('Tipo de conta');
  await press('Selecione');
  await press(bank);
  await type('Agência sem dígito', '0318');
  await type('Conta com dígito', '771204');
  await press('Continuar');
}
