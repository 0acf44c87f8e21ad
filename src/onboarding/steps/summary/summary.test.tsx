/*
 * Tests that the two summary steps survive a failing request. Each test makes one sandbox
 * operation fail, opens the step and checks that the customer can still go on or load again.
 */
import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { press, see, stack } from '@/journeys/flow/testing';
import { openings, requestAt, startSandbox } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { show } from '../../testing';
import { at, CARD_HOLDER, dismiss, prepareSteps } from '../testing';
import { listClientEmails, saveCardName } from './operations';

prepareSteps();

test("the registered data are shown even if the last of them can't be loaded, and can be completed", async () => {
  const sandbox = startSandbox();
  // The e-mails are the last request of `loadRegistered`, so the phone is already among the
  // details when this one fails.
  const mend = sandbox.bank.misbehave(listClientEmails, 'fail');
  await at(TASKS.DATA_SUMMARY, { cpf: CARD_HOLDER, sandbox });
  await dismiss(/Serviço indisponível/);
  expect(await see('Celular')).toHaveLength(1);
  // The bank has to work again before the button is pressed, as the press sends the requests anew.
  mend();
  await press('Tentar de novo');
  await see('rafael@exemplo.com.br');
});

test("the card is issued even if the bank doesn't note the name on it", async () => {
  const stage = requestAt(TASKS.CARD_NAME, {
    product: openings.PRODUCTS.creditCard,
    prepare(request) {
      request.card = { name: 'Lumeno Livre', limit: 0 };
    },
  });
  stage.bank.misbehave(saveCardName, 'fail');
  await show(stage);
  await see('Assim fica o seu nome no cartão');
  await press('Continuar');
  // Leaving the step is the proof here: the failed saving didn't keep the task from being
  // completed.
  await waitFor(() => expect(stack()).not.toContain('CardNameStep'));
});
