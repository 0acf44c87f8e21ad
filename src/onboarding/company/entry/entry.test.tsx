/*
 * Tests the ways into a company's application: a first visit, a second attempt after an error, a
 * return to an existing request, and a visit from another phone. The tests fill in the entry form
 * through `enter` and change single answers of the sandbox bank with `gateway.at`, which gives the
 * operation back to the bank when called without an answer. They then check what is shown, what
 * was sent, and which companies are stored on the phone.
 */
import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { goBackTo, press, routes, see, stack, type } from '@/journeys/flow/testing';
import { answering, rewritten, standBefore } from '@/journeys/testing';
import { openings, startSandbox } from '@/sandbox';
import { KovClientManager } from '../../core/client';
import { TASK_STATE } from '../../core/codes';
import { TASKS } from '../../core/tasks';
import { closeAlert } from '../../testing';
import { begunUpTo, CNPJ, enter, MARINA, prepareCompanyOpening } from '../testing';
import { findOpeningState, findTimeline, receiveCompanyKey } from '../tracking/operations';
import { confirmCompanyType, findMeiOptions, openSolicitation, validateCnpjCpf } from './operations';
import { companyTypeOf } from './request';

prepareCompanyOpening();
// Stored accounts would otherwise carry over into the next test and spoil the counts below. `void`
// keeps the hook from returning a value, since vitest runs a returned function as cleanup.
beforeEach(async () => void (await AccountManagerPersistenceAS._clear()));

// A single 'S' makes the company type 1; no marks at all give type 2.
test.each([
  [['N', 'S'], 1],
  [['N'], 2],
  [[], 2],
])('a company registered as %j has the type %i', (marks, companyType) => {
  expect(companyTypeOf(marks.map((mark) => ({ indicadorEnquadramentoMicroempreendedorIndividual: mark })))).toBe(companyType);
});

test('a failed MEI check is reported, and the second attempt registers the representative and greets the MEI', async () => {
  const { bank } = startSandbox();
  // The first attempt has already opened the request when this check fails, so the second one must
  // continue it and not create another.
  const mend = bank.misbehave(findMeiOptions, 'fail');
  await enter(openings.MEI_CNPJ, '52998224725', 'OnboardingPJPiloto');
  await see(/Serviço indisponível/);
  await closeAlert();
  mend();
  await press('Continuar');
  await press('Fazer meu cadastro');
  await see('Sua empresa é MEI');
  // The screen's tracking options have to be passed along with its route.
  expect(routes().at(-1)?.params).toMatchObject({ trackingOptions: { eventPrefix: 'onbprd2135' } });

  const [request, ...others] = openings.requestsOf(bank);
  expect(others).toEqual([]);
  expect(request.states.get(288)).toBe(TASK_STATE.DONE);
  expect(openings.companyFileOf(request).type).toBe(1);
  await press('Continuar');
  await see('Qual é o seu celular?');
});

test("a company can apply although the bank doesn't want to note its type again, but not before it's known", async () => {
  const gateway = standBefore(startSandbox().bank);
  // Both the question for the MEI marks and the note of the type are refused, but only the first
  // refusal may stop the customer.
  for (const question of [findMeiOptions, confirmCompanyType]) gateway.at(question, answering(422, { error: 'Agora não' }));
  await enter(CNPJ, MARINA);
  await see('Agora não');
  await closeAlert();
  // The type can't be noted while it's unknown, so nothing may have been sent.
  expect(gateway.sent(confirmCompanyType)).toBe(0);
  // Only the question is answered again. Noting the type is still refused, and the journey goes on
  // all the same.
  gateway.at(findMeiOptions);
  await press('Continuar');
  await press(/^Avançar$/i);
  await see('Para qual telefone enviamos o código?');
});

test('whoever has mistyped the CPF of the representative can correct it', async () => {
  const { bank } = startSandbox();
  await enter(CNPJ, '52998224725');
  // Declining the registration leads back to the form with the CNPJ still filled in, so only the
  // CPF is typed again.
  await press('Agora não');
  await type('CPF de quem representa', MARINA);
  await press('Continuar');
  // The request at the bank must take over the corrected CPF.
  await waitFor(() => expect(openings.findCompanyRequest(bank, CNPJ)?.applicant.cpf).toBe(MARINA));
});

test('without the captcha nothing is sent, and the journey closes', async () => {
  const { bank, phone } = startSandbox();
  const gateway = standBefore(bank);
  // Switches on the captcha alone, and the phone then delivers no token.
  vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockImplementation((name) => name === 'CAPTCHA_ONBOARDING_PJ');
  vi.spyOn(phone.KovRNCaptcha, 'getToken').mockResolvedValue({ success: false });
  await enter(CNPJ, MARINA);
  await see('Opa...');
  await closeAlert();
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  expect(gateway.sent(validateCnpjCpf)).toBe(0);
});

test('an application that is being examined can only be closed, and leaves nothing on the phone', async () => {
  const { request } = begunUpTo(TASKS.COMPANY_ANALYSIS);
  openings.companyFileOf(request).isInAnalysis = true;
  await enter(CNPJ, MARINA);
  await press('FECHAR');
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  // Nothing of the company may stay in the client once the journey is closed.
  expect(KovClientManager.getClient().cnpj).toBeUndefined();
});

// Only an answer with a key leads to the login. A refusal and an empty key each show a message,
// and all three cases can go on with the application afterwards.
test.each([
  ['refuses the key', answering(422, { error: 'Conta ainda não aberta' }), /Conta ainda não aberta/],
  ['sends no key', answering(200, { chavePJ: '' }), /A chave da empresa ainda não está disponível/],
  ['sends the key', answering(200, { chavePJ: 'J1234567' }), 'Login'],
])('an application goes on if the phone is authorised before the account is open, and the bank %s', async (_, answer, shown) => {
  const { gateway } = begunUpTo(TASKS.SELFIE);
  // Changes one field of the bank's real answer, so the phone counts as authorised while the
  // request is still at the selfie.
  gateway.at(
    findOpeningState,
    rewritten((name, value) => (name === 'indicadorDispositivoLiberado' ? 'S' : value)),
  );
  gateway.at(receiveCompanyKey, answer);
  await enter(CNPJ, MARINA);
  await see(shown);
  const isLogin = shown === 'Login';
  // The company is stored on the phone only if its key has arrived.
  expect(AccountManagerPersistenceAS.getAllClient({ PJ: true })).toHaveLength(isLogin ? 1 : 0);
  // The login lies above the tracking, so going back shows the application again; an error message
  // only needs closing.
  if (isLogin) await goBackTo('Tracking');
  else await closeAlert();
  await press('AVANÇAR');
  await see('Agora, uma selfie');
});

// `known` is the number of requests that may succeed before the failure starts.
test.each([
  // The entry has asked for the state before.
  ['state', findOpeningState, 1],
  ['steps', findTimeline, 0],
])("if the %s of the application can't be loaded, the customer is told and can ask again", async (_, question, known) => {
  const { gateway } = begunUpTo(TASKS.SELFIE);
  // The count includes the current request. For the state, the first request passes (1 <= 1) and
  // the second fails (2 > 1); for the steps, the first one fails already (1 > 0).
  gateway.at(question, (pass) => (gateway.sent(question) <= known ? pass() : answering(500)(pass)));
  await enter(CNPJ, MARINA);
  await see('Tentar de novo');
  // The bank answers again from here, so the next attempt has to succeed.
  gateway.at(question);
  await press('Tentar de novo');
  await waitFor(() => expect(screen.queryByText('Tentar de novo')).toBeNull());
  await see('AVANÇAR');
});

test("on another phone, a company's application only goes on after its representative has confirmed theirs again", async () => {
  const { request } = begunUpTo(TASKS.TERMINAL_PASSWORD);
  // The request now belongs to a different visitor, so the phone used in this test counts as
  // another one.
  request.visitor = 'the first phone';
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  // The code is asked for although the request is already further on, at the terminal password.
  await see('Para qual telefone enviamos o código?');
});

test("on another phone, nobody learns a new company's key", async () => {
  const { bank, request } = begunUpTo(TASKS.COMPANY_OPENED);
  // The customer must exist at the bank, so that there is a key which could be given away.
  openings.openCustomer(request, bank);
  request.visitor = 'the first phone';
  // Asked directly, the bank refuses to reopen the finished request from this phone. The visit
  // below checks that the screens don't reveal the key either.
  await expect(openSolicitation({ cnpj: CNPJ, cpf: MARINA })).rejects.toThrow('Este pedido já foi concluído');
  await enter(CNPJ, MARINA);
  await press('FECHAR');
  // No company may have been stored on this phone.
  expect(AccountManagerPersistenceAS.getAllClient({ PJ: true })).toEqual([]);
});
