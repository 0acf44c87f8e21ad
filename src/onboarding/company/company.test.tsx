/*
 * Walks through the company opening as a customer would, from the CNPJ form to the login, against
 * the sandbox bank. Most tests prepare a request with `begunUpTo`, go in through `enter`, press
 * and type on the screens, and then check the navigation stack, the bank's records or the number
 * of requests sent. `standBefore` puts a gateway in front of the bank that counts these requests,
 * and `misbehave` makes one operation fail until the function it returns is called.
 */
import { cleanup, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS } from '@/core/accounts';
import { FeatureFlag } from '@/core/features';
import { press, see, stack, type } from '@/journeys/flow/testing';
import { standBefore } from '@/journeys/testing';
import { openings, startSandbox } from '@/sandbox';
import { withCaptcha } from '../core/captcha';
import { KovClientManager } from '../core/client';
import { TASK_STATE } from '../core/codes';
import { listAccount } from '../core/operations';
import { TASKS, type Task } from '../core/tasks';
import { VARIANTS } from '../core/variant';
import { openingScreens } from '../screens';
import { includePassword } from '../steps/passwords/operations';
import { sendDocument } from '../steps/photos/operations';
import { closeAlert, navigation, prepareOpening, showStage } from '../testing';
import { includeAccount, includeProductIntention } from './account/operations';
import { terminalTexts } from './account/terminal-texts';
import { findMeiOptions, validateCnpjCpf } from './entry/operations';
import { companyTypeOf } from './entry/request';
import { companyOpeningScreens } from './screens';

// The login is replaced by a plain text, so seeing 'Login' is enough to prove that the journey has
// reached its end.
prepareOpening(openingScreens, companyOpeningScreens, { LoginModal: { screen: () => <p>Login</p> } });

// Shortens the pause after the captcha, which would otherwise take most of the time of these tests.
beforeEach(() => {
  // The getter itself is replaced, so each read of the captcha settings gets the pause of 1 ms.
  // The function returned below runs after each test and puts the real getter back.
  const captcha = vi.spyOn(VARIANTS.company, 'captcha', 'get').mockReturnValue({ flag: 'CAPTCHA_ONBOARDING_PJ', waitMs: 1 });
  return () => captcha.mockRestore();
});

const CNPJ = '44555666000181';
const MARINA = '12345678909';

/**
 * Loads the stored accounts before the stage is shown, then fills in and submits the form. The
 * route decides whether the visit belongs to the pilot.
 */
async function enter(cnpj: string, cpf: string, route = 'OnboardingPJ') {
  await AccountManagerPersistenceAS.loadClients();
  await showStage();
  navigation().navigate(route);
  await type('CNPJ da empresa', cnpj);
  await type('CPF de quem representa', cpf);
  await press('Continuar');
}

/** A request by Marina's company that has reached this task. */
function begunUpTo(task: Task) {
  // Starts its own sandbox, so a test that calls this must not start another, and must call it
  // before `enter`. The gateway is placed last and therefore doesn't count anything from the
  // preparation.
  const { bank } = startSandbox();
  const request = openings.beginCompany(bank, { cnpj: CNPJ, cpf: MARINA });
  openings.skipTo(request, task);
  return { bank, request, gateway: standBefore(bank) };
}

// One 'S' among the marks is enough for type 1. A company without any marks counts as type 2, just
// like one with only 'N'.
test.each([
  [['N', 'S'], 1],
  [['N'], 2],
  [[], 2],
])('a company that is registered as %j is of type %i', (marks, companyType) => {
  expect(companyTypeOf(marks.map((mark) => ({ indicadorEnquadramentoMicroempreendedorIndividual: mark })))).toBe(companyType);
});

// An empty title counts as none and falls back to the standard one. A given title replaces only
// the title; the text still depends on `changePassword`.
test.each([
  [{}, /^Vamos criar/, /para usar no terminal/],
  [{ changePassword: true, titlePassword6: '' }, /^Crie uma nova/, /para fazer transações/],
  [{ changePassword: true, titlePassword6: 'Sua senha' }, /^Sua senha$/, /para fazer transações/],
])('the terminal password with %j', (params, title, text) => {
  expect(terminalTexts(params)).toEqual({ title: expect.stringMatching(title), text: expect.stringMatching(text) });
});

test('a failed MEI check is told, and the second try registers the representative and greets the MEI', async () => {
  const { bank } = startSandbox();
  // The check fails after the request has been opened at the bank, so the second try has to carry
  // on with a request that already exists.
  const mend = bank.misbehave(findMeiOptions, 'fail');
  await enter(openings.MEI_CNPJ, '52998224725', 'OnboardingPJPiloto');
  await see(/Serviço indisponível/);
  await closeAlert();
  mend();
  await press('Continuar');
  await press('Fazer meu cadastro');
  await see('Sua empresa é MEI');

  // Both tries together must leave a single request, with the representative's registration marked
  // as done and the company stored as type 1.
  const [request, ...others] = openings.requestsOf(bank);
  expect(others).toEqual([]);
  expect(request.states.get(288)).toBe(TASK_STATE.DONE);
  expect(openings.companyFileOf(request).type).toBe(1);
  await press('Continuar');
  await see('Qual é o seu celular?');
});

test('without the captcha nothing is sent, and the entry closes', async () => {
  const { bank, phone } = startSandbox();
  const gateway = standBefore(bank);
  // Only the captcha flag is on, and the phone's captcha reports no success, so no token is
  // available when the form is submitted.
  vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockImplementation((name) => name === 'CAPTCHA_ONBOARDING_PJ');
  vi.spyOn(phone.KovRNCaptcha, 'getToken').mockResolvedValue({ success: false });
  await enter(CNPJ, MARINA);
  await see('Opa...');
  await closeAlert();
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  // The first check of the CNPJ and CPF must not reach the bank without a captcha.
  expect(gateway.sent(validateCnpjCpf)).toBe(0);
});

test('also with the captcha switched off a request leaves after two seconds, not before', async ({ onTestFinished }) => {
  // Undoes the shortened pause from `beforeEach`, since this test measures the real one.
  vi.restoreAllMocks();
  vi.useFakeTimers();
  // Registered as soon as the clock is replaced, so the real timers return even if an expectation
  // fails.
  onTestFinished(() => void vi.useRealTimers());
  vi.spyOn(FeatureFlag, 'isFeatureEnabledRuleException').mockReturnValue(false);
  KovClientManager.begin({ variant: 'company', initialRoute: '' });
  const leaves = vi.fn();
  void withCaptcha.guard().then(leaves);
  // Stops 1 ms short of the pause. The next millisecond completes 2000, and the guard then
  // resolves with an empty object because there is no token to send.
  await vi.advanceTimersByTimeAsync(1999);
  expect(leaves).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(leaves).toHaveBeenCalledWith({});
});

test('a request in analysis can only be closed, and leaves nothing on the phone', async () => {
  const { request } = begunUpTo(TASKS.COMPANY_ANALYSIS);
  // Being in analysis is a mark on the company's file; reaching the task alone doesn't set it.
  openings.companyFileOf(request).isInAnalysis = true;
  await enter(CNPJ, MARINA);
  await press('FECHAR');
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  // Closing must also empty the client, or the next visit would start with this company's data.
  expect(KovClientManager.getClient().cnpj).toBeUndefined();
});

test('an approved request goes on from its tracking, and its account is included once', async () => {
  const { gateway } = begunUpTo(TASKS.BENEFIT_PACKAGE);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await press('Não quero pacote');
  await press('Continuar sem pacote');
  await see('Repita a nova senha');
  // The account is included once, although the journey passes several screens afterwards. The
  // account list is read twice on the same way.
  expect([includeAccount, listAccount].map(gateway.sent)).toEqual([1, 2]);
});

test('an account that cannot be included ends the visit', async () => {
  const { bank, gateway } = begunUpTo(TASKS.BENEFIT_PACKAGE);
  // Never mended, so the inclusion fails for the whole visit.
  bank.misbehave(includeAccount, 'fail');
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await see(/Serviço indisponível/);
  await closeAlert();
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainer']));
  // The account list is not asked for after a failed inclusion, and the inclusion isn't repeated.
  expect([includeAccount, listAccount].map(gateway.sent)).toEqual([1, 0]);
});

test('who has forgotten the terminal password makes a new one and signs with it; the company is then on the phone', async () => {
  const { request } = begunUpTo(TASKS.COMPANY_CONFIRMATION);
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await press('Adiantamento a depositante');
  // The link for a forgotten password appears only after a wrong password has been tried, which is
  // what '000001' is for.
  expect(screen.queryByText('Esqueci minha senha')).toBeNull();
  await type('Senha de 6 dígitos', '000001');
  await press('Assinar e abrir a conta');
  await press('Esqueci minha senha');
  await type('Nova senha de 6 dígitos', '739104');
  await type('Repita a nova senha', '739104');
  await press('Criar senha');
  // Creating the password leads back to the confirmation, where the new one has to be typed again
  // to sign.
  await waitFor(() => expect(stack().at(-1)).toBe('CompanyConfirmationScreen'));
  await type('Senha de 6 dígitos', '739104');
  await press('Assinar e abrir a conta');

  await see('Login');
  // The advance was chosen before the detour to the new password and must have survived it.
  expect(openings.companyFileOf(request).wantsAdvance).toBe(true);
  expect(AccountManagerPersistenceAS.getAccountByEnterpriseKey(request.company?.key ?? '')).toBeDefined();
});

test('who has signed and comes back after a failed upload is asked for no password, and keeps their choices', async () => {
  const { bank, request, gateway } = begunUpTo(TASKS.TERMINAL_PASSWORD);
  // Records two more tasks as done, so that the visit continues with the creation of the terminal
  // password.
  openings.finishTask(request, TASKS.COMPANY_ACCOUNT.code);
  request.states.set(TASKS.COMPANY_KEY.code, TASK_STATE.DONE);
  // Signing works but sending the documents fails, which leaves a signed request with its upload
  // still open.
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

  // Removes the first visit's screens while the sandbox bank stays, so the second visit finds the
  // request as the first one left it.
  cleanup();
  await enter(CNPJ, MARINA);
  await press('AVANÇAR');
  await press('Enviar documentos');
  await see('Login');
  // The counts cover both visits. The product choice was sent once, so coming back neither repeats
  // nor overwrites it.
  expect([includePassword, includeProductIntention].map(gateway.sent)).toEqual([2, 1]);
  expect(openings.companyFileOf(request).wantsAdvance).toBe(true);
});
