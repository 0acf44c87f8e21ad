/*
 * Follows the opening of a company account through the package, the passwords and the contract.
 * Apart from the check of the texts, each test starts from an application that has already reached
 * a certain task and enters it as the same representative. What counts is not just the screens:
 * the tests also look at how often a request was sent and at what the bank and the phone hold in
 * the end.
 */
import { cleanup, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { press, see, stack, type } from '@/journeys/flow/testing';
import { reversed } from '@/journeys/testing';
import { openings } from '@/sandbox';
import { TASK_STATE } from '../../core/codes';
import { listAccount } from '../../core/operations';
import { TASKS } from '../../core/tasks';
import { includePassword } from '../../steps/passwords/operations';
import { sendDocument } from '../../steps/photos/operations';
import { closeAlert } from '../../testing';
import { NO_PACKAGE } from '../package/operations';
import { begunUpTo, CNPJ, enter, MARINA, prepareCompanyOpening } from '../testing';
import { includeAccount, includeProductIntention, listRequestDocuments } from './operations';
import { terminalTexts } from './terminal-texts';

prepareCompanyOpening();

// The second row shows that an empty title counts as none and gives the default, while the third
// puts its own title in place.
test.each([
  [{}, /^Vamos criar/, /para usar no terminal/],
  [{ changePassword: true, titlePassword6: '' }, /^Crie uma nova/, /para fazer transações/],
  [{ changePassword: true, titlePassword6: 'Sua senha' }, /^Sua senha$/, /para fazer transações/],
])('the text about the terminal password with %j', (params, title, text) => {
  expect(terminalTexts(params)).toEqual({ title: expect.stringMatching(title), text: expect.stringMatching(text) });
});

test('an approved application continues from its tracking screen, and its account is added once', async () => {
  const { gateway } = begunUpTo(TASKS.BENEFIT_PACKAGE);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await press('Não quero pacote');
  await press('Continuar sem pacote');
  await see('Repita a nova senha');
  // The package step and the password step both need the account. It is looked up for each, hence
  // 2, but added for the first alone, hence 1.
  expect([includeAccount, listAccount].map(gateway.sent)).toEqual([1, 2]);
});

test("if an account can't be added, the journey ends", async () => {
  const { bank, gateway } = begunUpTo(TASKS.BENEFIT_PACKAGE);
  // Makes just the inclusion of the account fail, which happens while the packages are loading.
  bank.misbehave(includeAccount, 'fail');
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await see(/Serviço indisponível/);
  await closeAlert();
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  // The inclusion was tried once and not repeated, and no account was looked up after its failure.
  expect([includeAccount, listAccount].map(gateway.sent)).toEqual([1, 0]);
});

test("the password of the company's key may have letters, as the login says", async () => {
  const { request } = begunUpTo(TASKS.COMPANY_KEY);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  // Eight characters, letters among them, which the terminal password with its six digits wouldn't
  // allow.
  await type('Nova senha de 8 dígitos', 'Forno7am');
  await type('Repita a nova senha', 'Forno7am');
  await press('Criar senha');
  await waitFor(() => expect(request.passwords[8]).toBe('Forno7am'));
});

test('customers who forgot the terminal password create a new one and sign with it; then the company is on the phone', async () => {
  const { request } = begunUpTo(TASKS.COMPANY_CONFIRMATION);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await press('Adiantamento a depositante');
  // No signature has been tried yet, so the link must still be hidden.
  expect(screen.queryByText('Esqueci minha senha')).toBeNull();
  // Wrong on purpose, as the link appears after a first try.
  await type('Senha de 6 dígitos', '000001');
  await press('Assinar e abrir a conta');
  await press('Esqueci minha senha');
  await type('Nova senha de 6 dígitos', '739104');
  await type('Repita a nova senha', '739104');
  await press('Criar senha');
  // A replaced password leads back to the contract, not on to the next task.
  await waitFor(() => expect(stack().at(-1)).toBe('CompanyConfirmationScreen'));
  await type('Senha de 6 dígitos', '739104');
  await press('Assinar e abrir a conta');

  await see('Login');
  // The overdraft was switched on before the detour for a new password, and that choice must
  // survive it.
  expect(request.customer?.accounts[0].overdraft).toBeGreaterThan(0);
  expect(AccountManagerPersistenceAS.getAccountByEnterpriseKey(request.company?.key ?? '')).toBeDefined();
});

test('a company without a package only agrees to the contract', async () => {
  const { request } = begunUpTo(TASKS.COMPANY_CONFIRMATION);
  // The code that the package step sends for customers who decline, set before the contract is
  // loaded.
  openings.packageOf(request).code = NO_PACKAGE.codigoPackage;
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await see('Contrato de conta da empresa');
  // Checked after the contract has appeared; on a loading screen the absence would prove nothing.
  expect(screen.queryByText('Adesão ao pacote de serviços')).toBeNull();
});

test("customers who signed and return after a failed upload aren't asked for a password again, and keep their choices", async () => {
  const { bank, request, gateway } = begunUpTo(TASKS.TERMINAL_PASSWORD);
  // With this task done, `handleAccount` doesn't add an account and just looks it up.
  openings.finishTask(request, TASKS.COMPANY_ACCOUNT.code);
  // Lets the journey go from the terminal password straight to the contract, without the step for
  // the company's key.
  request.states.set(TASKS.COMPANY_KEY.code, TASK_STATE.DONE);
  // Uploads fail while signing works, which leaves a signed contract with unsent documents.
  // Calling `mend` ends the failure.
  const mend = bank.misbehave(sendDocument, 'fail');
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await type('Nova senha de 6 dígitos', '739104');
  await type('Repita a nova senha', '739104');
  await press('Criar senha');
  await see('Contrato de conta da empresa');
  await press('Adiantamento a depositante');
  await type('Senha de 6 dígitos', '739104');
  await press('Assinar e abrir a conta');
  await closeAlert();
  mend();

  // Removes the rendered screens and with them the state of the switches, so the second visit
  // depends on what was saved.
  cleanup();
  // After a restart of the app, the bank doesn't recognise the visitor.
  request.visitor = 'before the restart';
  gateway.at(listRequestDocuments, reversed);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await see('Para qual telefone enviamos o código?');
  await press('Continuar');
  await type('Código recebido', '112233');
  await press('AVANÇAR');
  // This label appears for a signed contract, and the test goes on without typing a password.
  await press('Enviar documentos');
  await see('Login');
  // The last number is 1 because the choices were saved on the first visit; sending the documents
  // later must not save them again.
  expect([includePassword, includeProductIntention].map(gateway.sent)).toEqual([2, 1]);
  expect(request.customer?.accounts[0].overdraft).toBeGreaterThan(0);
  // The company's password isn't the one that its representative has as a customer.
  expect(bank.customers.marina.users[0].passwords[6].text).toBe('112233');
});
