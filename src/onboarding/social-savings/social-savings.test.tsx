/*
 * Tests the opening of a social savings account, first through the screens and then directly on
 * the sandbox and its operations. The first test walks the whole way with wrong entries and a
 * failing service, and counts what was sent. The others check what happens when several people,
 * phones or products meet in the same bank: who may continue a request, where a code may go, and
 * which tasks a saver gets later. Each test starts its own sandbox, so no customers carry over.
 */
import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import '@/bundles/qel-poupanca-social-qelapp';
import { KovAccountType } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { press, pressEnter, see, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import { openings, startSandbox } from '@/sandbox';
import { findClientName } from '../core/operations';
import { TASKS } from '../core/tasks';
import { chosenPasswords } from '../guided/chosenPasswords';
import { requestFor } from '../guided/sandbox';
import { includePassword, SERVICE } from '../steps/passwords/operations';
import { closeAlert, createPassword, navigation, prepareOpening, showStage } from '../testing';
import {
  checkCode,
  identifySaver,
  includePassword6,
  includePassword8,
  listSavingsAccount,
  updateAccountStatus,
} from './operations';

prepareOpening();

/**
 * Enters the 6-digit password again at the end, which is compared with the one chosen earlier
 * before the chain of calls starts.
 */
async function confirm(password: string) {
  await type('Senha de 6 números', password);
  await pressEnter();
}

test("the account is only opened if both passwords match, starts again after a failure, and doesn't store the password", async () => {
  const { bank } = startSandbox();
  const gateway = standBefore(bank);
  // Counts how often each of the four operations was sent, in the order in which they have to run.
  // It is a function because the counts are read twice.
  const chain = () => [listSavingsAccount, includePassword6, includePassword8, updateAccountStatus].map(gateway.sent);
  await showStage();
  KovBundleNavigation.openBundle(BUNDLES.POUPANCA_SOCIAL, 'GuardixStartScreen');
  await type('CPF', '52998224725');
  await type('Nome completo', 'Rita Luz');
  await type('Celular (com DDD)', '61988887777');
  await press('Avançar');
  await type('Código recebido', '112233');
  // The second argument is a repetition that differs in its last digit. With one argument the
  // repetition is the same.
  await createPassword('739104', '739105');
  await see('As Senhas não Conferem.');
  await createPassword('739104');
  // Has the right length but is refused as easy to guess, so another 8-digit password has to
  // follow.
  await createPassword('12345678');
  await see(/fácil de adivinhar/);
  await closeAlert();
  await createPassword('58203917');

  await press('Aceitar e abrir poupança');
  // Navigation state can outlive a screen, so neither password may travel in the parameters of a
  // route.
  expect(JSON.stringify(navigation().getState())).not.toMatch(/739104|58203917/);
  await confirm('739105');
  await see('Verifique se sua senha está correta e tente novamente.');
  // A wrong confirmation is noticed on the device, before a single call has gone out.
  expect(chain()).toEqual([0, 0, 0, 0]);

  // Lets the third of the four calls fail, so the chain stops after the account has been listed
  // and the first password set.
  const mend = bank.misbehave(includePassword8, 'fail');
  await confirm('739104');
  await closeAlert();
  mend();
  // The second attempt runs the whole chain again instead of going on from the failed step.
  await press('Aceitar e abrir poupança');
  await confirm('739104');
  await see('Sua poupança social está aberta');

  // The first three were sent in both attempts. The last one was reached just once, so the failed
  // attempt opened nothing.
  expect(chain()).toEqual([2, 2, 2, 1]);
  const { customer } = openings.requestsOf(bank)[0];
  expect([customer?.accounts[0].type, customer?.users[0].passwords[8].text]).toEqual([KovAccountType.POUPANCA, '58203917']);
  // The request is finished and no longer counts as open for this CPF.
  expect(openings.findOpen(bank, '52998224725')).toBeUndefined();
  // The chosen passwords must be forgotten once the account is open, and reading one then throws.
  // This may happen shortly after the text appears, hence the wait.
  await waitFor(() => expect(() => chosenPasswords.read(8)).toThrow());
});

test("whoever has begun on two phones opens one account, and the second phone can't replace its passwords", () => {
  const { bank } = startSandbox();
  const { simplara } = openings.PRODUCTS;
  // Two guests with equal contents but separate objects, as two phones would have. The bank has to
  // tell them apart although the CPF is the same.
  const [first, second] = [0, 1].map(() => ({ cpf: '52998224725', name: 'Rita Luz', done: new Set<string>() }));
  for (const guest of [first, second]) requestFor(bank, guest, simplara);
  const { accounts } = openings.openCustomer(requestFor(bank, first, simplara), bank);
  expect(() => requestFor(bank, second, simplara)).toThrow('Você já tem conta no Kov');
  // The phone that opened the account still reaches its request, with the customer and the
  // accounts on it.
  expect(requestFor(bank, first, simplara).customer?.accounts).toEqual(accounts);
});

test('savers who then want a current account say what they do, because the bank has nothing that they could confirm', () => {
  const { bank } = startSandbox();
  const { digital, simplara } = openings.PRODUCTS;
  const saver = { cpf: '52998224725', name: 'Rita Luz' };
  openings.openCustomer(requestFor(bank, { ...saver, done: new Set<string>() }, simplara), bank);
  const tasksFor = (person: typeof saver) =>
    openings.tasksOf(bank, openings.begin(bank, digital, person)).map(({ codigoTarefa }) => codigoTarefa);
  const { OCCUPATION, OCCUPATION_SUMMARY } = TASKS;
  // Gives two answers: whether the occupation is asked for, and whether a summary of it is shown
  // for confirmation.
  const asked = (codes: unknown[]) => [OCCUPATION, OCCUPATION_SUMMARY].map(({ code }) => codes.includes(code));
  expect(asked(tasksFor(saver))).toEqual([true, false]);
  // The counterexample is a customer whose occupation the bank already has, so both answers are
  // reversed.
  const { document: cpf, name } = bank.customers.rafael.mainHolder;
  expect(asked(tasksFor({ cpf, name }))).toEqual([false, true]);
});

test("an existing customer's code is only sent to a phone that the bank knows, and not to the typed one", async () => {
  const { rafael } = startSandbox().bank.customers;
  const typed = { numeroCpf: rafael.mainHolder.document, nomeCliente: 'Rafael' };
  // The typed phone isn't one of his, so the call is rejected before a token exists.
  await expect(identifySaver({ ...typed, numeroCelular: '61900001111' })).rejects.toThrow('não está no seu cadastro');
  expect(await identifySaver({ ...typed, numeroCelular: rafael.phone })).toHaveProperty('token');
});

test('while somebody opens an account, nobody on another phone learns their name or sets their password', async () => {
  const { bank } = startSandbox();
  const saver = { numeroCpf: '52998224725', nomeCliente: 'Rita Luz', numeroCelular: '61988887777' };
  const { token: accToken } = await identifySaver(saver);
  await checkCode({ accToken, codigo: '112233' });
  const { codigoDependenciaConta: agencia, numeroConta: conta } = await listSavingsAccount({ accToken });
  const { mci } = openings.requestsOf(bank)[0].applicant;
  // A new sandbox on the same bank keeps the request but acts as another device, which has no
  // token for it.
  startSandbox({ bank });
  const stolen = { mci, agencia, conta, senha: '58203917', servico: SERVICE.CREATE } as const;
  // This is the password operation of the ordinary opening, not one of this folder's. Knowing the
  // customer number, branch and account must not be enough to use it on somebody's savings
  // request.
  const theft = includePassword({ ...stolen, cartao: '', titular: '', dataNasc: '' });
  await expect(theft).rejects.toThrow('continua em outro aparelho');
  await expect(findClientName({ mci })).rejects.toThrow('continua em outro aparelho');
});
