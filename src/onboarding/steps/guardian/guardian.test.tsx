import { expect, test } from 'vitest';
import { press, see, seeScreen, type } from '@/journeys/flow/testing';
import { openings, startSandbox } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { navigation } from '../../testing';
import { ACCOUNT_HOLDER, at, dismiss, prepareSteps } from '../testing';

prepareSteps();

test("a teenager's application waits until the adult has signed", async () => {
  const sandbox = startSandbox();
  await sandbox.logIn('marina');
  const { request } = await at(TASKS.GUARDIAN_CONSENT, { product: openings.PRODUCTS.teen, client: { variant: 'teen' }, sandbox });
  request.guardianCpf = ACCOUNT_HOLDER;
  await press('Já foi autorizado');
  await dismiss('A autorização ainda não chegou');
  await press('Sou responsável e quero autorizar');
  await press('Joana Reis');
  await press('Autorizar');
  await type('Senha de 8 dígitos', '11223344');
  await press('CONFIRMAR');
  await see('Em andamento');
  navigation().goBack();
  await press('Já foi autorizado');
  await seeScreen('PhoneRegistrationScreen');
  expect(request.guardian?.mainHolder.document).toBe(ACCOUNT_HOLDER);
});
