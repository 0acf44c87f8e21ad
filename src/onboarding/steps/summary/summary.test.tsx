import { expect, test } from 'vitest';
import { press, see } from '@/journeys/flow/testing';
import { startSandbox } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { at, CARD_HOLDER, dismiss, prepareSteps } from '../testing';
import { listClientEmails } from './operations';

prepareSteps();

test("the registered data are shown even if the last of them can't be loaded, and can be completed", async () => {
  const sandbox = startSandbox();
  const mend = sandbox.bank.misbehave(listClientEmails, 'fail');
  await at(TASKS.DATA_SUMMARY, { cpf: CARD_HOLDER, sandbox });
  await dismiss(/Serviço indisponível/);
  expect(await see('Celular')).toHaveLength(1);
  mend();
  await press('Tentar de novo');
  await see('rafael@exemplo.com.br');
});
