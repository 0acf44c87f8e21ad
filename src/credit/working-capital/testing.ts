import { screen, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import { profileScreens, securityScreens } from '@/bundles/base/screens';
import { KovNavigation } from '@/core/navigation';
import { press, pressLabel, see, seeScreen, type } from '@/journeys/flow/testing';
import { creditSigningScreens } from '../signing/screens';
import { enterAsCompany, givePassword, prepareCompanyCredit } from '../testing';
import { workingCapitalScreens } from './screens';

/** For test files about working capital. It includes the pending signatures, where unfinished proposals can be found. */
export const prepareWorkingCapital = () =>
  prepareCompanyCredit({ ...workingCapitalScreens, ...creditSigningScreens, ...profileScreens, ...securityScreens });

/** Continues as a company up to the offer for this amount. */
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

/** Signs a pending credit contract, after opening each of its documents. */
export async function readAndSign(...documents: string[]) {
  await readAndSend(...documents);
  await see('Operação confirmada');
  await pressLabel('Fechar');
  await seeScreen('PendingSignatures');
}

/** Opens each document and signs, also if the bank may not accept the signature. */
export async function readAndSend(...documents: string[]) {
  await readAll(...documents);
  await press('Assinar');
  await givePassword();
}

export async function readAll(...documents: string[]) {
  for (const name of documents) {
    await see(/^Falta abrir/);
    await press(name);
    await seeScreen('DocumentPreviewScreen');
    KovNavigation.navigation?.goBack();
  }
  await waitFor(() => expect(screen.queryByText(/^Falta abrir/)).toBeNull());
  await press('Li os documentos e concordo com eles');
}
