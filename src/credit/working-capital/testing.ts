import { screen, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import { profileScreens } from '@/bundles/base/screens';
import { KovNavigation } from '@/core/navigation';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { creditSigningScreens } from '../signing/screens';
import { enterAsCompany, givePassword, prepareCompanyCredit } from '../testing';
import { workingCapitalScreens } from './screens';

/** At the top of a test file: the screens that lend to a company, and the pendencies where what was left waits. */
export const prepareWorkingCapital = () =>
  prepareCompanyCredit({ ...workingCapitalScreens, ...creditSigningScreens, ...profileScreens });

/** A company goes up to the offer for that amount. */
export async function simulate(amount: string, ...guarantees: string[]) {
  const company = await enterAsCompany('CdcRootVoltra');
  await type('Valor do empréstimo', amount);
  await press('Continuar');
  await see('1 parcela');
  await press('Continuar');
  await see('Duplicatas');
  for (const name of guarantees) await press(name);
  await press(guarantees.length > 0 ? 'Continuar' : 'Continuar sem garantia');
  await press('Prestações vencidas');
  await press('Simular');
  await see('Quero contratar');
  return company;
}

/** A pendency of credit is signed once each of its documents has been opened. */
export async function readAndSign(...documents: string[]) {
  for (const name of documents) {
    await see(/^Falta abrir/);
    await press(name);
    await seeScreen('DocumentPreviewScreen');
    KovNavigation.navigation?.goBack();
  }
  await waitFor(() => expect(screen.queryByText(/^Falta abrir/)).toBeNull());
  await press('Li os documentos e concordo com eles');
  await press('Assinar');
  await givePassword();
  await seeScreen('PendingSignatures');
}
