/*
 * Plays whole journeys through the opening screens against the sandbox bank, from the CPF to the
 * stored account. A test starts the sandbox and the stage, puts requests into the bank where it
 * needs them, and then types and presses like an applicant. Answers of single operations are
 * replaced where a failure or an odd answer matters. The checks look at the texts on the screen,
 * the navigation stack, the bank's requests, and what is stored on the phone.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { KovError } from '@/core/errors';
import { KovLinking } from '@/core/files';
import { KovNavigation, pressBack, routeTo } from '@/core/navigation';
import { clearAnswers } from '@/core/query';
import { QelParametersPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';
import { press, see, stack, type } from '@/journeys/flow/testing';
import { answering, lostAfter, standBefore, without } from '@/journeys/testing';
import { type Bank, openings, type Product, startSandbox } from '@/sandbox';
import { KovClientManager } from '../core/client';
import { cancelProtocol, listFields, listRequestAccounts } from '../core/operations';
import { TASKS, type Task } from '../core/tasks';
import { findClosingText } from '../ending/operations';
import { listProducts } from '../resume/operations';
import { openingScreens } from '../screens';
import { findBasicData } from '../steps/personal/operations';
import { navigation, prepareOpening, showStage } from '../testing';
import { createClient } from './enter';
import {
  checkCpf,
  checkCpfOlder,
  checkExistentAccount,
  consultPilot,
  findClientInfo,
  findRegistration,
  startRequest,
} from './operations';
import { openingEntryScreens } from './screens';

/**
 * Builds a screen that only prints its route parameters, so that a test can read where it was sent
 * and with which data.
 */
const shows = (text: (params: any) => string) => ({ screen: ({ route }: any) => <p>{text(route.params)}</p> });
// The opening's own screens are used, but the entrance and the logins are replaced by texts. The
// trim matters when no CPF is passed: "Login pf" would otherwise end with a space.
prepareOpening(openingScreens, openingEntryScreens, {
  LoginContainer: shows(() => 'Entrada'),
  LoginModal: shows(({ branch, number }) => `Login de ${branch} ${number}`),
  NewAccount: shows((params) => `Login ${params.tipoPessoaSelectedOption} ${params.formParameters?.cpf ?? ''}`.trim()),
});

const CPF = '93541134780';
const { digital, simplara, creditCard } = openings.PRODUCTS;

/**
 * Each test begins with a sandbox of its own; the stage is shown only after that.
 */
async function start() {
  const sandbox = startSandbox();
  await showStage();
  return sandbox;
}

/**
 * Goes in by the route without the consent box, so a CPF and one press are enough.
 */
async function enter(cpf: string, params?: object) {
  navigation().navigate('Onboarding', params);
  await type(/^CPF/, cpf);
  await press('Continuar');
}

/**
 * Puts the request straight into the bank, already at the given task. The phone learns of it only
 * when the CPF is entered.
 */
function requestAt(bank: Bank, task: Task, cpf = CPF, product: Product = digital) {
  const request = openings.begin(bank, product, { cpf, name: 'JOANA REIS' });
  openings.skipTo(request, task);
  return request;
}

const isBackAtStart = () => waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));

test('a new customer enters her name and chooses a product; the bank is told about the accounts on the phone', async () => {
  const { bank, logIn } = await start();
  await logIn('marina');
  // Ends the session but leaves the account on the phone. Both are needed, since `createClient`
  // reports stored accounts only when nobody is logged in.
  KovUser.clear();
  const handle = vi.spyOn(bank, 'handle');
  // Differs from the valid CPF only in its last check digit.
  await enter('93541134781');
  await see('O CPF é inválido');
  await type(/^CPF/, CPF);
  await press('Continuar');
  await type(/^Nome completo/, 'Joana Reis');
  await press('Continuar');
  await press('Conta com Cartão');
  await see('Conta e cartão de uma vez');
  expect(screen.queryByText('Conta Universitária')).toBeNull();
  expect(openings.findOpen(bank, CPF)).toMatchObject({
    applicant: { name: 'Joana Reis' },
    product: { name: 'Conta com Cartão' },
  });
  // Without a report, the empty array keeps the destructuring from throwing, and parsing the empty
  // text then fails the test.
  const [report] = handle.mock.calls.find(([{ url }]) => url.endsWith(checkExistentAccount.path)) ?? [];
  // The stored account has no CPF of its own, so `storedAccounts` fills in 0 and identifies it by
  // branch and number.
  expect(JSON.parse(report?.text ?? '').listaConta).toEqual([
    { numeroCpfPessoa: 0, codigoDependencia: 1234, numeroContaCorrenteVinculado: 45678 },
  ]);
});

test('a CPF that the bank refuses to look up belongs to a new customer', async () => {
  const { bank } = await start();
  // Replaces this one answer; other questions still reach the sandbox. A 404 is an answer too, so
  // the form opens and asks for the name.
  standBefore(bank).at(findRegistration, answering(404, { error: 'Cliente não encontrado' }));
  await enter(CPF);
  await type(/^Nome completo/, 'Joana Reis');
  await press('Continuar');
  await see('Escolha o que combina com você');
});

test('a new application is for the product that was offered, even if the applicant has another one', async () => {
  const { bank } = await start();
  const answer = openings.describe(openings.begin(bank, digital, { cpf: CPF, name: 'JOANA REIS' }));
  // Names a second product next to the offered one. `createClient` must let the offered one win.
  const former = { codigoProdutoAtivo: simplara.code, nomeProdutoAtivo: simplara.name };
  standBefore(bank).at(startRequest, answering(200, { ...answer, ...former }));
  // `createClient` takes the CPF from the client, so one has to be begun without the screens.
  KovClientManager.begin({ variant: 'individual', initialRoute: 'Onboarding', cpf: CPF });
  await createClient({ productCode: digital.code });
  expect(KovClientManager.getClient()).toMatchObject({ productCode: digital.code, productTitle: digital.name });
});

test("a CPF that the bank doesn't tell is typed by the applicant", async () => {
  const { bank, logIn } = await start();
  await logIn('rafael');
  // Leaves the own CPF undefined, which keeps the field open although a person is logged in.
  standBefore(bank).at(findClientInfo, answering(422));
  await enter(CPF);
  await see('Como você se chama?');
});

test('a login that was only needed as a proof of identity ends when the applicant leaves', async () => {
  const { logIn } = await start();
  // The entrance has to be at the bottom of the stack, because `logOutApplicant` looks at the
  // first route. The login comes after the screen has opened, as it would for a proof of identity.
  KovNavigation.reset(1, [routeTo('LoginContainer'), routeTo('Onboarding')]);
  await see('Qual é o seu CPF?');
  await logIn('rafael');
  navigation().goBack();
  await waitFor(() => expect(KovUser.isUserLoggedIn()).toBe(false));
});

// Each row has a CPF, the button to press on the notice, and the login it must lead to.
test.each([
  ['12345678909', /^continuar$/i, 'Login pf'],
  ['44477711107', 'Minha conta é no exterior', 'Login aai'],
])('existing customers have to log in: %s', async (cpf, button, login) => {
  await start();
  await enter(cpf);
  await see(/nosso cliente!/);
  await press(button);
  await see(login);
  // The CPF form and the notice are gone, so going back from the login leads to the start.
  expect(stack()).toEqual(['HomeTabContainer', 'NewAccount']);
});

test('if the bank wants to keep bots out, everything that is asked about a typed CPF proves that a human has typed it', async () => {
  const { bank, phone } = await start();
  Object.assign(phone, { KovRNCaptcha: { getToken: async () => ({ success: true, token: 'human' }) } });
  QelParametersPersistenceAS.qelParameters = { CAPTCHA_ONBOARDING: 'true' };
  // The parameters are shared by all tests in this file, so the captcha has to be switched off
  // again even if this one fails.
  onTestFinished(() => {
    QelParametersPersistenceAS.qelParameters = {};
  });
  const handle = vi.spyOn(bank, 'handle');
  // Reads the proof from the first call of each operation, in the order pilot, check, older check.
  // An operation that wasn't called gives undefined.
  const proofs = () =>
    [consultPilot, checkCpf, checkCpfOlder].map(
      ({ path }) => handle.mock.calls.find(([{ url }]) => url.endsWith(path))?.[0].headers['backend-validation-key'],
    );
  await enter(CPF);
  await see('Como você se chama?');
  // This CPF is in the pilot, so the older check hasn't been asked yet.
  expect(proofs()).toEqual(['human', 'human', undefined]);
  pressBack();
  // A CPF outside the pilot, which leads to the older check.
  await type(/^CPF/, '87748248800');
  await press('Continuar');
  await waitFor(() => expect(proofs()[2]).toBe('human'));
});

test('outside the pilot native screens are used, unless a customer applies for another card', async () => {
  const { phone } = await start();
  const visit = vi.fn(async () => false);
  phone.holder = { ...phone.holder, visitNativeScreen: visit };
  await enter('87748248800');
  // The native screen gets its parameters as texts, so even zeros and the empty list are strings.
  const texts = { cpf: '87748248800', codigoCliente: '0', numeroConta: '0', listaTarefaProtocolo: '[]' };
  await waitFor(() => expect(visit).toHaveBeenCalledWith('tela/ContaDigital/onboarding', expect.objectContaining(texts)));

  // Passes the CPF as a number, together with the card's product code, which makes `start` check
  // the holder instead of opening the native screen.
  navigation().navigate('Onboarding', { productCode: creditCard.code, cpf: 55588822200 });
  // Waits until the form shows the passed CPF, so that the next press submits that one and not the
  // CPF typed before.
  await screen.findByDisplayValue('555.888.222-00');
  await press('Continuar');
  await press('Entrar com meu CPF');
  await see('Login nc 55588822200');
});

test('an applicant who returns with two applications chooses one and continues at its current step', async () => {
  const { bank } = await start();
  const first = requestAt(bank, TASKS.FREE_SERVICES, CPF, simplara);
  requestAt(bank, TASKS.OPEN_FINANCE);
  // Of three requests, the cancelled one mustn't count. Two remain, which is just enough for
  // `hasSeveralRequests`.
  openings.cancel(requestAt(bank, TASKS.OPEN_FINANCE, CPF, creditCard));
  await enter(CPF);
  await see('Joana');
  (await see('Continuar pedido'))[0].click();
  await see('Serviços gratuitos para movimentar sua conta.');
  // The check alone tells about one request, so the protocol shows that the chosen one was really
  // continued.
  expect(KovClientManager.getClient()).toMatchObject({ protocol: first.protocol, productTitle: 'Conta Simplara' });
});

test("a customer's application can't be continued or cancelled on another phone with the CPF alone", async () => {
  const { bank } = await start();
  // Makes the request belong to somebody else's phone, so the CPF is all that this phone has.
  requestAt(bank, TASKS.LOGIN_PASSWORD, '22255588846').visitor = 'the first phone';
  await enter('22255588846');
  await press('Cancelar pedido');
  // The first press asks for confirmation and the second one confirms, since both buttons have the
  // same label.
  await press('Cancelar pedido');
  await see(/Só quem fez o pedido pode cancelar/);
  await press('OK');
  await press('Continuar pedido');
  await see('Vamos confirmar que é você');
});

test.each([TASKS.ADDRESS, TASKS.LOGIN_PASSWORD])(
  "on another phone, a new customer's application at $name only tells anything after a new selfie, even if another one has begun",
  async (task) => {
    const { bank } = await start();
    const begun = requestAt(bank, task);
    // Only the older request belongs to the other phone; the one begun next has no such mark.
    Object.assign(begun, { visitor: 'the first phone' });
    requestAt(bank, TASKS.CONTACT_BY_LINK, CPF, simplara);
    // This route shows the consent box, which has to be ticked before the form can be submitted.
    navigation().navigate('OnboardingLgpd', { productCode: simplara.code });
    await type('CPF', CPF);
    await press('Autorizo o uso dos meus dados');
    await press('Continuar');
    (await see('Continuar pedido'))[0].click();
    await see('Agora, uma selfie');
    expect(screen.queryByText(/Joana/)).toBeNull();
    const { protocol } = begun;
    // Asks the bank directly, past the screens: the data must be refused there and not just be
    // left off the screen.
    const question = { numeroCpfSecretariaReceitaFederal: CPF, numeroProtocoloSolicitacaoConta: protocol };
    await expect(findBasicData(question)).rejects.toThrow('Confirme antes que é você');
  },
);

test('an application for a product that is no longer available can only be cancelled', async () => {
  const { bank } = await start();
  const request = requestAt(bank, TASKS.OPEN_FINANCE);
  // The first two were never chosen. Of the others, the first one counts.
  const listaProduto = [1, 2, 4, 3].map((indicadorDisponibilidade) => ({
    nomeProdutoOferta: 'Conta',
    indicadorDisponibilidade,
  }));
  const { at } = standBefore(bank);
  at(listProducts, answering(200, { listaProduto }));
  // The bank carries out the cancellation, but its answer gets lost, so the applicant sees an
  // error although the request is gone.
  at(cancelProtocol, lostAfter);
  await enter(CPF);
  await see('Produto indisponível no momento');
  const giveUp = async () => {
    await press('Cancelar pedido');
    // Waits for the confirmation, because its button has the same label as the one that opened it.
    await see('Manter pedido');
    await press('Cancelar pedido');
  };
  await giveUp();
  await see(/tente de novo: nada será feito duas vezes\.$/);
  await press(/^ok$/i);
  // Lets the bank answer for itself again. The second attempt then meets a request that is already
  // cancelled.
  at(cancelProtocol);
  await giveUp();
  // Staying with a request that no longer exists wouldn't help.
  await see(/^Isso talvez já tenha sido feito\./);
  await press(/^ok$/i);
  await isBackAtStart();
  expect(request.isCancelled).toBe(true);
});

test('an application is examined until the bank has decided', async () => {
  const { bank } = await start();
  requestAt(bank, TASKS.PROPOSAL_SENT, openings.ANALYSED_CPF);
  await enter(openings.ANALYSED_CPF);
  await see('Proposta enviada, agora é só esperar.');
  // Fails only once, to show that an error while opening the link leaves the applicant on the same
  // screen.
  vi.spyOn(KovLinking, 'openURL').mockRejectedValueOnce(new KovError('Nenhum navegador'));
  await press('Responder');
  await see('Nenhum navegador');
  await press(/^ok$/i);
  await press(/^entendi$/i);
  await isBackAtStart();
  await enter(openings.ANALYSED_CPF);
  await see('Quase lá. Estamos finalizando sua análise.');
  await press(/^ok$/i);
  await isBackAtStart();
  // The bank decides by its own clock, so the approval only comes after this step.
  bank.clock.advance(1);
  await enter(openings.ANALYSED_CPF);
  await press('Continuar pedido');
  await see('Sua proposta foi aprovada!');
});

test('a refused application ends', async () => {
  const { bank } = await start();
  requestAt(bank, TASKS.PROPOSAL_REFUSED, openings.REFUSED_CPF);
  // The greeting can come without fields.
  standBefore(bank).at(listFields, answering(200, { listaCampoTarefa: [] }));
  await enter(openings.REFUSED_CPF);
  await press('Continuar pedido');
  await see('Não foi possível aprovar seu pedido');
  // Seeing the refusal is enough to end the request; no further button is pressed.
  expect(openings.findOpen(bank, openings.REFUSED_CPF)).toBeUndefined();
});

test('the new account is shown even without its closing text, is stored on the phone, and opens its login', async () => {
  const { bank } = await start();
  const request = requestAt(bank, TASKS.ACCOUNT_OPENED);
  openings.openCustomer(request, bank);
  bank.misbehave(findClosingText, 'fail');
  // Stores a login by CPF, as a card customer would have it. `addAccount` must replace it by the
  // new account, which is checked below.
  await accounts.insertOrUpdateClientNC({ cpf: CPF, mci: request.applicant.mci, nomeCliente: 'JOANA REIS' });
  // Nor does the bank tell the account's number at first.
  const gateway = standBefore(bank);
  // Takes the account number out of the answer, so the screen has to offer another try instead of
  // incomplete data.
  gateway.at(listRequestAccounts, without('numeroConta'));
  await enter(CPF);
  await see('O número da sua conta ainda não está disponível.');
  gateway.at(listRequestAccounts);
  await press('Tentar de novo');
  await see('Esta é a sua agência e conta:');
  await press('Acessar minha conta');
  await see(`Login de 1234-5 ${request.account.number}`);
  // The nickname shows that the applicant's name was stored along with the numbers.
  expect(accounts.getAccountByBranchAndNumber('1234-5', request.account.number, 1)?.nickname).toBe('JOANA REIS');
  expect(accounts.getAccountByCpf(CPF)).toBeUndefined();
  // The task is finished without the login waiting for it, so the request may still be open for a
  // moment.
  await waitFor(() => expect(openings.findOpen(bank, CPF)).toBeUndefined());

  // Answers are cleared when the customer changes, for example when a young customer logs in on a parent's phone.
  const store = vi.spyOn(accounts, 'insertOrUpdateClient');
  // Makes the covered screen load the account again. Its effect then runs with new data, and only
  // the `isStored` flag keeps it from storing a second time.
  await act(() => clearAnswers());
  // The new account's screen is now covered by the login.
  await screen.findByText(request.account.number);
  expect(store).not.toHaveBeenCalled();
});

test('an application that begins on top of another one, for example from a message, goes on with its own data', async () => {
  const { bank } = await start();
  // Another person's request, left open at its income step while the new one begins above it.
  requestAt(bank, TASKS.INCOME, '52998224725', simplara);
  await enter('52998224725');
  await press('Continuar pedido');
  await see('Qual é a sua renda?');
  navigation().navigate('OnboardingLgpd', { productCode: simplara.code });
  await type('CPF', CPF);
  await press('Autorizo o uso dos meus dados');
  await press('Continuar');
  await type(/^Nome completo/, 'Joana Reis');
  await press('Continuar');
  await type('Celular com DDD', '61988887777');
  await type('E-mail', 'joana@exemplo.com.br');
  await press('Continuar');
  await see('Toque no link que enviamos por WhatsApp.');
  // The e-mail was typed after both requests existed, so finding it under the second CPF shows
  // that the two clients weren't mixed up.
  expect(openings.findOpen(bank, CPF)?.applicant.email).toBe('joana@exemplo.com.br');
});
