/*
 * Plays the guardian's consent through the screens against a sandbox bank, from the waiting step
 * to the list of dependents and back. The cases cover an adult who signs, one without a known
 * address, and one who opens the list before logging in. Where an adult logs in, the login and the
 * step share one sandbox, so the request that the test changes is the one that the screens read.
 */
import { expect, test } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { screenRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { press, pressEnter, see, seeScreen, type } from '@/journeys/flow/testing';
import { answering } from '@/journeys/testing';
import { openings, startSandbox } from '@/sandbox';
import { TASKS } from '../../core/tasks';
import { navigation, showStage } from '../../testing';
import { listAddresses } from '../address/operations';
import { ACCOUNT_HOLDER, at, dismiss, prepareSteps } from '../testing';

prepareSteps();

test.each([
  ['marina', 1, ACCOUNT_HOLDER],
  ['bento', 2, '77711122268'], // the second holder of a joint account
] as const)("a young customer's application waits until the adult has signed (%s, holder %i)", async (name, holder, cpf) => {
  const sandbox = startSandbox();
  const customer = await sandbox.logIn(name, holder);
  const { request } = await at(TASKS.GUARDIAN_CONSENT, {
    product: openings.PRODUCTS.youth,
    client: { variant: 'youth' },
    sandbox,
  });
  // The sandbox compares this CPF with the document of the logged-in adult, so the request appears
  // in that adult's list only from here on.
  request.guardianCpf = cpf;
  await press('Já foi autorizado');
  await dismiss('A autorização ainda não chegou');
  await press('Sou responsável e quero autorizar');
  await press('Joana Reis');
  await press('Autorizar');
  await type('Senha de 8 dígitos', '11223344');
  await pressEnter();
  await see('Outros pedidos');
  // Opening the same request again must be refused, because its guardian is now set.
  await press('Joana Reis');
  await dismiss('Este pedido já foi autorizado.');
  navigation().goBack();
  await press('Já foi autorizado');
  await seeScreen('PhoneRegistrationScreen');
  // Holders count from 1 and `users` from 0, so holder 2 is `users[1]`.
  expect(request.guardian).toBe(customer.users[holder - 1]);
});

test('an adult without a known address can register one', async () => {
  const sandbox = startSandbox();
  await sandbox.logIn('marina');
  const { gateway, request } = await at(TASKS.GUARDIAN_CONSENT, {
    product: openings.PRODUCTS.youth,
    client: { variant: 'youth' },
    sandbox,
  });
  gateway.at(listAddresses, answering(422, { error: 'Nenhum endereço encontrado' }));
  request.guardianCpf = ACCOUNT_HOLDER;
  await press('Sou responsável e quero autorizar');
  await press('Joana Reis');
  await see('Nenhum endereço encontrado');
  await see('Cadastrar endereço');
});

test('an adult who follows the message about a request before the login is asked to log in', async () => {
  startSandbox();
  await accounts._clear();
  await showStage();
  // Not awaited, since the test only waits for the login that comes first.
  void open(screenRecord('DependentAuthorizationList'));
  await see('Login');
});
