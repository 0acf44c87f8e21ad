/*
 * Walks through the real screens against a sandbox bank to check how a task is completed, retried,
 * resumed and left. `misbehave` makes one operation fail until the function it returns is called.
 * The gateway counts the requests per operation and can replace an answer. The counts show which
 * stages of a completion are repeated: the step's own request, marking the task as done, and
 * listing the next tasks.
 */
import { cleanup, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, pressLabel, see, stack, type } from '@/journeys/flow/testing';
import { answering, standBefore } from '@/journeys/testing';
import { openings, requestAt, startSandbox } from '@/sandbox';
import { openingScreens } from '../screens';
import { saveIncome } from '../steps/occupation/operations';
import { closeAlert, navigation, openRequest, prepareOpening, show } from '../testing';
import { KovClientManager } from './client';
import { TASK_STATE } from './codes';
import { addFeature, finishTask, listTasks } from './operations';
import { TASKS } from './tasks';

prepareOpening(openingScreens);

/**
 * Brings the app to the open finance step with the consent already given, so that each test starts
 * just before "Continuar". The gateway is put in place only then.
 */
async function atOpenFinance() {
  const { bank } = startSandbox();
  const request = openings.begin(bank, openings.PRODUCTS.digital, { cpf: '52998224725', name: 'Joana Reis' });
  openings.skipTo(request, TASKS.OPEN_FINANCE);
  await openRequest(openings.describe(request));
  await press('Sim, quero trazer meus dados');
  return { bank, request, gateway: standBefore(bank) };
}

test('a step that failed continues where it stopped', async () => {
  const { bank, gateway } = await atOpenFinance();
  // This is the order in which a completion sends them, so each round gets one stage further than
  // the last.
  for (const failing of [finishTask, listTasks]) {
    const mend = bank.misbehave(failing, 'fail');
    await press('Continuar');
    await see(/Serviço indisponível/);
    await press(/^ok$/i);
    mend();
  }
  await press('Continuar');
  await waitFor(() => expect(stack()).not.toContain('OpenFinanceStep'));
  // The first try has `addFeature` accepted and fails at `finishTask`. The second marks the task
  // and fails at `listTasks`, and the third only lists. Failed requests count too, hence 1, 2 and
  // 2.
  expect([addFeature, finishTask, listTasks].map(gateway.sent)).toEqual([1, 2, 2]);
  // The last entry is the next task's screen. The completed step mustn't remain beneath it.
  expect(stack().slice(0, -1)).toEqual(['HomeTabContainer', 'Onboarding']);
});

test("what was accepted before the app closed isn't sent again", async () => {
  const { bank, request, gateway } = await atOpenFinance();
  const mend = bank.misbehave(finishTask, 'fail');
  await press('Continuar');
  await see(/Serviço indisponível/);
  await press(/^ok$/i);
  mend();
  navigation().popToTop();
  // Unmounting discards the progress that the step holds in memory, so afterwards only what is
  // stored on the phone can prevent a repetition.
  cleanup();

  openings.comeBack(request);
  await openRequest(openings.describe(request));
  await press('Continuar pedido');
  await press('Sim, quero trazer meus dados');
  await press('Continuar');
  await see('Sua proposta foi aprovada!');
  expect(gateway.sent(addFeature)).toBe(1);
});

test('after a failure a form only sends what has changed, even if its task is already completed', async () => {
  const { bank, request, gateway } = await show(requestAt(TASKS.INCOME, { product: openings.PRODUCTS.simplara }));
  await type(/^Renda mensal/, '100000');
  // The income is accepted in the first round, and the task is marked in the second. Only opening
  // the next task is still outstanding after that.
  for (const failing of [finishTask, listTasks]) {
    const mend = bank.misbehave(failing, 'fail');
    await press('Continuar');
    await see(/Serviço indisponível/);
    await closeAlert();
    mend();
  }
  expect(gateway.sent(saveIncome)).toBe(1);
  await type(/^Renda mensal/, '250000');
  await press('Continuar');
  await waitFor(() => expect(stack()).not.toContain('IncomeStep'));
  // The field reads the digits as cents: 250000 typed is 2500.00. The changed content has caused a
  // second save.
  expect(openings.fileOf(request).occupation?.valorRenda).toBe(2500);
  // One failure and one success. The new save doesn't mark the task again.
  expect(gateway.sent(finishTask)).toBe(2);
});

test('leaving requires a confirmation; the bank keeps the application and the phone nothing', async () => {
  const { request } = await atOpenFinance();
  await pressLabel('Sair');
  await see('Quer sair agora?');
  await press('Sair');
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  expect(Object.keys(KovClientManager.getClient())).toEqual(['variant', 'initialRoute']);
  expect(request.isCancelled).toBe(false);
});

// An empty list is the edge case: a plain `every` would be true for it and call the application
// finished.
test.each([
  [[1, 3], 'Este pedido já foi encerrado.'],
  [[1, 8], /Seu pedido continua aberto/],
  [[], /Seu pedido continua aberto/],
])('tasks in the states %o leave nothing to do, but only a finished application is called that', async (states, text) => {
  const { gateway } = await atOpenFinance();
  // Only the states matter here, so all the tasks share a code that `TASKS` doesn't contain.
  const listaConta = states.map((codigoEstadoTarefa) => ({ codigoTarefa: 1, codigoEstadoTarefa }));
  gateway.at(listTasks, answering(200, { listaConta }));
  await press('Continuar');
  await see(text);
});

test('a task that can always be carried out comes after those that are pending', async () => {
  const { gateway } = await atOpenFinance();
  // The unconditional task comes first on purpose. If the app simply took the first entry, the
  // card offer would open instead of the approval.
  const listaConta = [
    { codigoTarefa: TASKS.CARD_OFFER.code, codigoEstadoTarefa: TASK_STATE.UNCONDITIONAL },
    { codigoTarefa: TASKS.PROPOSAL_APPROVED.code, codigoEstadoTarefa: TASK_STATE.PENDING },
  ];
  gateway.at(listTasks, answering(200, { listaConta }));
  await press('Continuar');
  await see('Sua proposta foi aprovada!');
  gateway.at(listTasks, answering(200, { listaConta: listaConta.slice(0, 1) }));
  await press('Continuar');
  await see('Quer também um cartão de crédito?');
});
