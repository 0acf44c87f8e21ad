import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { pressBack } from '@/core/navigation';
import { press, see, stack } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { answerAnyone, openings, startSandbox } from '@/sandbox';
import { KovClientManager } from '../core/client';
import { listTasks } from '../core/operations';
import { TASKS, type Task } from '../core/tasks';
import { openingScreens } from '../screens';
import { listRefusalReasons } from '../steps/required-documents/operations';
import { closeAlert, openRequest, prepareOpening } from '../testing';
import { includeBenefits, loadPackageList } from './package/operations';
import { companyOpeningScreens } from './screens';
import { begunUpTo, CNPJ, enter, MARINA } from './testing';

prepareOpening(openingScreens, companyOpeningScreens);

async function companyAt(task: Task, returned?: Task, { bank } = startSandbox()) {
  const request = openings.beginCompany(bank, { cnpj: CNPJ, cpf: MARINA });
  openings.skipTo(request, task);
  if (returned) {
    request.states.delete(TASKS.RETURNED_DOCUMENTS.code);
    openings.returnTask(request, returned);
  }
  await openRequest(openings.describe(request), { variant: 'company', mciCompany: request.company?.mci });
  return request;
}

test.each([
  [['Completo', 'Quero o Completo'], 1002],
  [['Completo', 'Não quero pacote', 'Continuar sem pacote'], 1000],
])('choosing a package: %s', async (presses, code) => {
  const request = await companyAt(TASKS.BENEFIT_PACKAGE);
  for (const text of presses) await press(text);
  await waitFor(() => expect(openings.packageOf(request)).toEqual({ code, debitDay: 5 }));
});

test('whoever decides against a package that was already sent, because the next step did not open, gets none', async () => {
  const sandbox = startSandbox();
  const request = await companyAt(TASKS.BENEFIT_PACKAGE, undefined, sandbox);
  const gateway = standBefore(sandbox.bank);
  await see('Completo');
  gateway.at(listTasks, answering(500)); // only now, because loading the packages asks for the tasks too
  await press('Completo');
  await press('Quero o Completo');
  await closeAlert();
  gateway.at(listTasks);
  await press('Não quero pacote');
  await press('Continuar sem pacote');
  await see('Repita a nova senha');
  expect(openings.packageOf(request).code).toBe(1000);
});

test("a company can go without a package if they can't be loaded, also at a bank that leaves the task open", async () => {
  const note = answerAnyone(includeBenefits, (visit) => {
    openings.packageOf(openings.requestOf(visit)).code = visit.body.codigoPackage;
  });
  const sandbox = startSandbox({ answers: [note] });
  sandbox.bank.misbehave(loadPackageList, 'fail');
  await companyAt(TASKS.BENEFIT_PACKAGE, undefined, sandbox);
  await press('Não quero pacote');
  await press('Continuar sem pacote');
  await see('Repita a nova senha');
});

test("a returned document can be sent again if the bank's reasons can't be loaded", async () => {
  const sandbox = startSandbox();
  sandbox.bank.misbehave(listRefusalReasons, 'fail');
  await companyAt(TASKS.SELFIE, TASKS.COMPANY_ADDRESS_PROOF, sandbox);
  await press('Enviar documento agora');
  await see('Dicas para a foto do comprovante');
});

test('a returned document opens its own task, above a screen that leads back to the request', async () => {
  const { request } = begunUpTo(TASKS.SELFIE);
  request.states.delete(TASKS.RETURNED_DOCUMENTS.code);
  openings.returnTask(request, TASKS.COMPANY_ADDRESS_PROOF);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await see('Não foi encontrado o motivo da devolução.');
  await press('Enviar documento agora');
  await see('Dicas para a foto do comprovante');
  expect(stack()).toEqual(['HomeTabContainer', 'WelcomePJ', 'CompanyAddressProofScreen']);

  pressBack();
  await press('Avançar');
  await see('Não foi encontrado o motivo da devolução.');
  pressBack();
  await see('Vamos abrir a conta da sua empresa.');
  pressBack();
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  expect(KovClientManager.getClient().protocol).toBeUndefined();
});

test('a company whose document was returned can cancel its application', async () => {
  const request = await companyAt(TASKS.SELFIE, TASKS.COMPANY_ADDRESS_PROOF);
  await press('Desistir do pedido');
  await press(/^Cancelar pedido$/i);
  await see('Pedido cancelado');
  expect(request.isCancelled).toBe(true);
});
