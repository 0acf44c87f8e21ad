import { cleanup, render } from '@testing-library/react';
import { BUNDLES, BundleManager, KovBundleNavigation } from '@/core/bundles';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { queryClient } from '@/core/query';
import { KovUser } from '@/core/user';
import { press, see, type } from '@/journeys/flow/testing';

/** Logs in and opens a screen of the credit bundle, above a home that says "Início". */
export async function enterCredit<C>(
  logIn: () => Promise<C>,
  screen = 'CentralCreditAccountHolderLoanOptions',
  params = {},
): Promise<C> {
  KovBundleNavigation.goBackToLoginBundle();
  cleanup();
  KovUser.clear();
  queryClient.clear();
  const customer = await logIn();
  render(<BundleStage />);
  await see('Início');
  await BundleManager.openBundle(BUNDLES.CREDITO, { params }, screen);
  return customer;
}

export const routes = () => KovNavigation.navigation?.getState().routes ?? [];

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
