/*
 * Runs the technician step against the sandbox, from the search for a technician to the stored
 * result. `open` logs the farmer in, puts a prepared flow on the search screen and looks the
 * technician up. The tests then differ in `defaultEstimate`, which decides whether CONTINUAR leads
 * to a confirmation or to `AssistanceScene`. What was stored is read through `assistanceOf`, not
 * from the screen.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import '@/bundles/qel-agronegocio-qelapp';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { KovNavigation } from '@/core/navigation';
import { prepareStage, press, routes, see, type } from '@/journeys/flow/testing';
import { journeyScreens } from '@/journeys/screens';
import { startSandbox } from '@/sandbox';
import '@/ui-kit/register';
import { ruralFlow } from '../proposal/flow';
import { enterRural } from '../testing';
import { assistanceOf } from './sandbox';

defineBundle({ name: BASE_BUNDLE, shared: journeyScreens, scenes: { HomeTabContainer: { screen: () => <p>Início</p> } } });
prepareStage(new Date(2027, 0, 10, 12));

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
const NUMBER = 60_104;

/**
 * The flow already carries the technician's document, so CONSULTAR finds somebody before a test
 * has typed anything.
 */
async function open(defaultEstimate: boolean) {
  const farmer = await enterRural(() => sandbox.logIn('sebastiao'));
  const technicalDocument = { typeDocument: 1, cpfOrCnpj: 12_345_678_909 };
  const start = { numeroProposta: NUMBER, isPecuario: false, asksSoil: false, backToHome: true };
  const flow = ruralFlow.keep({ ...start, defaultEstimate, technicalDocument });
  KovNavigation.navigation?.navigate('TechnicalAssistantSearchScene', { flow });
  await press('CONSULTAR');
  await see('Marina Duarte Alves');
  return farmer;
}

test('a technician who was found gets another phone number, and is added after a confirmation', async () => {
  const farmer = await open(true);
  await type('Informe o CPF', '529.982.247-25');
  await press('CONSULTAR');
  await see(/Não encontramos ninguém/);
  expect(screen.queryByText('Marina Duarte Alves')).toBeNull();

  // The same digits as `cpfOrCnpj` in `open`, 12345678909, so this search finds the first
  // technician again after the failed one.
  await type('Informe o CPF', '123.456.789-09');
  await press('CONSULTAR');
  await press('CONTINUAR');
  // CONTINUAR only asks for the confirmation. Checking here proves that nothing is stored before
  // Confirmar.
  expect(assistanceOf(farmer, NUMBER)).toBeUndefined();
  await press('Confirmar');
  await see('Quando você quer pagar?');
  expect(assistanceOf(farmer, NUMBER)).toEqual({ name: 'Marina Duarte Alves', project: '' });
});

test('with a budget of their own, customers first see the technical project', async () => {
  const farmer = await open(false);
  await press('CONTINUAR');
  await waitFor(() => expect(routes().at(-1)?.name).toBe('AssistanceScene'));
  // Reaching the project screen must not store an adviser yet.
  expect(assistanceOf(farmer, NUMBER)).toBeUndefined();
});
