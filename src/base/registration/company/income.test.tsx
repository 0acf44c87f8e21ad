/*
 * Plays the update of a company's revenue through the real screens against the sandbox. The
 * gateway first answers the save with a bare refusal and then lets the sandbox answer, so both
 * outcomes are seen in one run.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { BundleStage, KovNavigation } from '@/core/navigation';
import { prepareStage, press, pressEnter, see, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import '@/ui-kit/register';
import { startSandbox } from '@/sandbox';
import { getIncome, updateIncome } from './operations';
import { companyRegistrationScreens } from './screens';

prepareStage(new Date(2026, 4, 20, 12));
// The bundle needs a home scene to start from, and a single paragraph stands in for it.
defineBundle({ name: BASE_BUNDLE, scenes: { HomeTabContainer: { screen: () => <p>Início</p> }, ...companyRegistrationScreens } });

test("a company's revenue is saved, and a refusal without a reason gets a general one", async () => {
  const { bank, logIn } = startSandbox();
  const gateway = standBefore(bank);
  await logIn('aurora');
  render(<BundleStage />);
  await see('Início');
  KovNavigation.navigation?.navigate('RegistrationHomeScreen');
  await see('1 comprovante recusado');
  await press('Faturamento');
  // The money field takes the digits as cents, so this is 1,234,567.89.
  await type(/^Faturamento anual/, '123456789');
  await press('Continuar');
  // Starts on the overview screen, so the second call also proves that a refusal leaves that
  // screen open.
  async function save() {
    await press('Salvar faturamento');
    await type(/^Senha de 6/, '112233');
    await pressEnter();
  }
  // The answer has a code but no text for the customer, which is the case that tellRefusal covers.
  gateway.at(updateIncome, answering(403, { codigoMensagem: '416' }));
  await save();
  await see(/^Não é possível atualizar o faturamento/);
  await press(/^OK$/i);
  gateway.at(updateIncome);
  await save();
  await see('Faturamento atualizado');
  expect(await getIncome()).toMatchObject({ valorFaturamento: 1_234_567.89 });
});
