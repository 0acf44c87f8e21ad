/*
 * Plays logins of people, companies, customers without an account and customers abroad against a
 * sandbox with its own bank and phone. The checks look at the current user, the stored accounts,
 * the requests sent and the errors reported. Special answers are handed to `startSandbox`, or put
 * in front of its bank later if an earlier step has to succeed first. Tests with a dialog render
 * `OverlayHost`, start the login without awaiting it, press a button and only then await the
 * result.
 */
import { render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { BUNDLES, KovBundleNavigation } from '@/core/bundles';
import { KovError } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { addUpdateCurrentClientObserver, currentLogin, KovUser, keepSecret, readSecret, takeSecret } from '@/core/user';
import { OverlayHost } from '@/design-system/overlay';
import { press, pressLabel, see } from '@/journeys/flow/testing';
import type { SecretFieldHandle } from '@/journeys/secret/SecretField';
import { pretendKit, rewritten, standBefore, without } from '@/journeys/testing';
import { answerAnyone, loginRecords, openAccount, startSandbox } from '@/sandbox';
import {
  chooseCompanyAccount,
  type EnterPasswordParams,
  enterCompanyAccount,
  findNamedAccount,
  loginCompany,
  sendCompanyPassword,
} from '../company/company';
import { endSession, findParameters, findPilots, loginNC, loginPF, loginPJ, selectAccountPJ } from '../operations';
import { finish } from './ending';
import { login } from './login';
import { refreshParameters } from './parameters';
import { tellRefusal } from './tellRefusal';

/**
 * A function instead of a constant, because a login uses up its handle. Each attempt needs a new
 * one.
 */
const password = () => keepSecret('11223344');
const marina = { mode: 'PF', agencia: '12345', conta: '456789', titularidade: 1 } as const;

beforeEach(async () => {
  KovUser.clear();
  // Several tests turn on switches such as `NC_PILOT_RULES` here. Without this line they would
  // still be on in the next test.
  parameters.qelParameters = {};
  await accounts.loadClients();
  await accounts._clear();
});

test.each<[string, Parameters<typeof login>[0], string]>([
  ['a person', marina, 'Marina Duarte Alves'],
  ['a youth account', { mode: 'PF', agencia: '12345', conta: '908173', titularidade: 1 }, 'Lia Duarte Alves'],
  ['a customer without an account', { mode: 'NC', cpf: '22255588846' }, 'Rafael Moreira Dias'],
  ['a customer abroad', { mode: 'AAI', chave: 'KA100001' }, 'Helena Prado Costa'],
])("%s logs in, and the password isn't kept anywhere", async (_, who, name) => {
  const { phone } = startSandbox();
  const secret = password();
  const entry = await login(who, secret);
  expect(entry?.client.nickname).toBe(name);
  expect(KovUser.account?.idAccount).toBe(entry?.account.idAccount);
  expect(KovUser).toMatchObject({
    statusAuthorizationFinancialTransactions: 'AUTORIZADO',
    serverDate: expect.stringMatching(/^\d{4}-\d\d-\d\d-\d\d\.\d\d\.\d\d\.\d{3}$/),
  });
  expect(accounts.getAllAccounts()).toHaveLength(1);
  expect(takeSecret(secret)).toBeUndefined();
  // Searches both what the phone has reported and a copy of the local storage, as one text, for
  // the password in plain form.
  expect(JSON.stringify([phone.reported, { ...localStorage }])).not.toContain('11223344');
});

test('on another phone, whoever used to log in with the CPF learns that the new account is now needed', async () => {
  const { bank } = startSandbox();
  openAccount({ owner: bank.customers.rafael, branch: '1234-5', number: '80999-1' });
  // The bank now treats this customer as one with an account, so a login by CPF alone has to be
  // refused with a hint and not with a general error.
  bank.customers.rafael.mode = 'PF';
  await expect(login({ mode: 'NC', cpf: '22255588846' }, password())).rejects.toThrow('Você já tem uma conta');
});

test('what the customer used in an older menu no longer counts after the next login', async () => {
  startSandbox();
  const entry = await login(marina, password());
  // The item is put directly into the account that the login returned. The empty list at the end
  // shows that the next login drops it, which is the task of `deleteAccountMenuItens` in `enter`.
  entry?.account.menuItens.push({ idMenuItem: '7', hitCount: 30, desc: 'Saldo', action: 'saldo' });
  KovUser.clear();
  await login(marina, password());
  expect(KovUser.account?.menuItens).toEqual([]);
});

test('a customer who logs in to another account of theirs starts anew, as after a logout', async () => {
  const { bank } = startSandbox();
  openAccount({ owner: bank.customers.marina, branch: '1234-5', number: '80999-1' });
  await login(marina, password());
  // Both are taken while the first login is current: its record, to see it end, and a secret that
  // nobody uses, to see that it disappears along with that login.
  const [former, secret] = [currentLogin(), keepSecret('112233')];
  // The account opened above as 80999-1 is typed without its hyphen. The branch stays 12345, which
  // is 1234-5.
  await login({ ...marina, conta: '809991' }, password());
  expect([former.isOver, readSecret(secret)]).toEqual([true, undefined]);
});

test('a company logs in with its key, selects an account, and switches to another one', async () => {
  const { bank } = startSandbox();
  openAccount({ owner: bank.customers.aurora, branch: '1234-5', number: '80999-1' });
  const user = await loginCompany({ mode: 'PJ', enterpriseKey: 'KE100002' }, password());
  if (!user) throw new Error('The company was not let in');
  // The first password only identifies the company's user. Nobody counts as logged in until an
  // account is opened with the second password.
  expect(KovUser.isUserLoggedIn()).toBe(false);

  const { client, account, login: answered } = user;
  const params = { client, account, accounts: answered.contas ?? [], idh: answered.idh, enterpriseName: answered.nomeEmpresa };
  // Opens the account at the given place of the list, with a new handle each time, since the
  // second password is also used up.
  const enter = (place: number) => enterCompanyAccount(params, params.accounts[place], keepSecret('112233'));
  // The spy starts after the first password, so it only records the requests that belong to
  // opening an account.
  const handle = vi.spyOn(bank, 'handle');
  await enter(0);
  // In the sandbox's phone, each proof begins with its salt.
  const sent = JSON.parse(handle.mock.calls.map(([{ text }]) => String(text)).find((text) => text.includes('hmacSalt')) ?? '{}');
  // The bank's `idh` from the first step must not be sent as it is. What goes out has to begin
  // with the salt of this request, which shows that it was turned into a proof.
  expect(sent.idh).toMatch(new RegExp(`^${sent.hmacSalt}`));
  expect(KovUser).toMatchObject({ enterpriseName: 'Padaria Aurora Ltda', idhForPJAccoutPF: answered.idh });
  expect(KovUser.isPJ()).toBe(true);
  // One account is the company's own from the start, the other was added by `openAccount` above.
  expect(KovUser.accountListPJ).toHaveLength(2);

  const emptied = vi.fn();
  // The observer is added when the first account is already open. A call can therefore only come
  // from the switch to the second one.
  const remove = addUpdateCurrentClientObserver('test', emptied);
  await enter(1);
  remove();
  // The number 80999-1 is stored in two parts, 80999 and the check digit 1.
  expect(KovUser.currentAccountPFFromPJ).toMatchObject({ number: 80999, number_digit: 1 });
  expect(emptied).toHaveBeenCalled();
});

test('a new version that the bank announces with the first password is still known after the second one', async () => {
  startSandbox();
  const user = await loginCompany({ mode: 'PJ', enterpriseKey: 'KE100002' }, password());
  if (!user) throw new Error('The company was not let in');
  const navigate = vi.fn();
  vi.spyOn(KovNavigation, 'navigation', 'get').mockReturnValue({ navigate } as any);
  // Only the answer to the first password carries the announcement. `enter` sets the flag anew
  // from the login it is given, so the announcement has to be carried over to the second step.
  const announced = { ...user, login: { ...user.login, exibeAvisoVersaoApp: 'S' as const } };
  chooseCompanyAccount(announced, { navigateToHome: false }, false);
  // The parameters for the password screen exist only in the call to `navigate`, so they are read
  // from the spy, as its second argument.
  const params: EnterPasswordParams = navigate.mock.lastCall?.[1];
  const [chosen] = params.accounts;
  const entry = await enterCompanyAccount(params, chosen, keepSecret('112233'));
  if (!entry) throw new Error('The account was not opened');
  // The password screen would call this after its login. The test does it in its place, with the
  // entry and the chosen account.
  await params.onLoginPJSucceeded?.(entry, chosen);
  expect(KovUser.exibeAvisoVersaoApp).toBe(true);
});

test("a company's user whose key has no account yet is told so", async () => {
  // `contas` comes after the spread, so the undefined value replaces the accounts of the sandbox's
  // record.
  const withoutAccounts = answerAnyone(loginPJ, ({ bank }) => ({
    login: { ...loginRecords.PJ(bank.customers.aurora, bank.customers.aurora.users[0]), contas: undefined },
  }));
  startSandbox({ answers: [withoutAccounts] });
  await expect(loginCompany({ mode: 'PJ', enterpriseKey: 'KE100001' }, password())).rejects.toThrow('não tem acesso');
  expect(accounts.getAllAccounts()).toEqual([]);
});

test.each([
  { platform: 'android', isAtOnce: true },
  { platform: 'ios', isAtOnce: false },
  { platform: 'android', isAtOnce: false, fails: true },
] as const)('a company whose phone gets a new identifier only uses it at once on Android, if the phone can: %j', async (row) => {
  // The default comes first, so only the row that names `fails` changes it.
  const { platform, isAtOnce, fails } = { fails: false, ...row };
  const { bank, phone } = startSandbox({ platform });
  const adopt = vi.spyOn(phone.KovRNLoginManager, 'adoptNewId');
  if (fails) adopt.mockRejectedValue(new Error('no key store'));
  const handle = vi.spyOn(bank, 'handle');
  await sendCompanyPassword({ mode: 'PJ', enterpriseKey: 'KE100002', newId: true }, password());
  const sent = JSON.parse(String(handle.mock.lastCall?.[0].text));
  // The old `deviceId` is left out of the request only if the new identifier is already in use.
  // The rows give [true, false, 1] for Android, [true, true, 0] for iOS and [true, true, 1] for
  // Android with a failing phone, where adopting is tried once but the login goes on with the old
  // identifier.
  expect([sent.newId, 'deviceId' in sent, adopt.mock.calls.length]).toEqual([true, !isAtOnce, Number(isAtOnce || fails)]);
});

test('nobody can log in with a version of the app that is too old', async () => {
  pretendKit();
  render(<OverlayHost />);
  const blocked = answerAnyone(loginPF, ({ bank }) => ({
    login: { ...loginRecords.PF(bank.customers.marina), bloqueiaAcessoVersaoApp: 'S' as const },
  }));
  const { phone } = startSandbox({ answers: [blocked] });
  const openMarket = vi.spyOn(phone.KovRNMarket, 'openMarket');
  // Not awaited here: the login stays pending until the customer answers the dialog, so awaiting
  // it would block the test.
  const entry = login(marina, password());
  await see('Atualize agora e aproveite a melhor experiência no aplicativo Kov');
  await press('ATUALIZAR');
  // A blocked version ends the login with undefined and not with an error, so callers have to
  // check the entry before they use it.
  expect(await entry).toBeUndefined();
  expect(openMarket).toHaveBeenCalled();
  expect(KovUser.isUserLoggedIn()).toBe(false);
});

test("a version that is too old doesn't open a company's account either, if the bank only says so after the second password", async () => {
  pretendKit();
  render(<OverlayHost />);
  const { bank } = startSandbox();
  const user = await loginCompany({ mode: 'PJ', enterpriseKey: 'KE100002' }, password());
  if (!user) throw new Error('The company was not let in');
  const dispatch = vi.fn();
  vi.spyOn(KovNavigation, 'navigation', 'get').mockReturnValue({ dispatch } as any);
  const { client, account, login: answered } = user;
  const [chosen] = answered.contas ?? [];
  // Changes only the value named `login` in an answer and passes everything else on as it was.
  const blocked = rewritten((name, value) =>
    name === 'login' ? Object.assign({}, value, { bloqueiaAcessoVersaoApp: 'S' }) : value,
  );
  // Put in place after `loginCompany`, and only for `selectAccountPJ`, so the first password is
  // still accepted and the refusal comes with the second.
  standBefore(bank).at(selectAccountPJ, blocked);
  const params = { client, account, accounts: [chosen] };
  const entered = enterCompanyAccount(params, chosen, keepSecret('112233'));
  await see('Atualize agora e aproveite a melhor experiência no aplicativo Kov');
  await press('ATUALIZAR');
  expect(await entered).toBeUndefined();
  expect(KovUser.isUserLoggedIn()).toBe(false);
  // The customer had already got past the first screen, so the navigation starts again with the
  // login as its only route.
  expect(dispatch.mock.lastCall?.[0].payload.routes).toMatchObject([{ name: 'LoginContainer' }]);
});

test.each([
  ['Usar conta nova', 12009],
  ['AGORA NÃO', 7070],
])('asked whether to continue with the account that replaced the old one, the customer presses "%s"', async (answer, number) => {
  pretendKit();
  render(<OverlayHost />);
  startSandbox();
  // The typed 70707 is account 7070 with check digit 7, which is why 7070 is expected if the
  // customer stays with the old one.
  const entry = login({ mode: 'PF', agencia: '4207', conta: '70707', titularidade: 1 }, password());
  await press(answer);
  await entry;
  expect(KovUser.account?.accountPF.number).toBe(number);
  expect(KovUser.statusAuthorizationFinancialTransactions).toBe('NAO_AUTORIZADO');
});

test("if the pilots can't be loaded, the previous ones are used; without any, a person's first login fails", async () => {
  const { bank } = startSandbox();
  bank.customers.marina.pilots = ['PIX_SAQUE'];
  await login(marina, password());
  parameters.qelParameters = { APF_DAYS_IN_CACHE: '0' };
  // `misbehave` returns the function that ends the failure. It is called at the end of the test.
  const recover = bank.misbehave(findPilots, 'fail');
  await login(marina, password());
  expect(KovUser.pilot).toContain('PIX_SAQUE');

  KovUser.clear();
  // With the user and the stored accounts gone, no earlier list of pilots is left to fall back on.
  await accounts._clear();
  const left = vi.fn();
  // The new sandbox gets the same bank, so its request for pilots still fails.
  startSandbox({ bank, answers: [answerAnyone(endSession, left)] });
  await expect(login(marina, password())).rejects.toThrow('Serviço indisponível');
  expect(KovUser.isUserLoggedIn()).toBe(false);

  // The failing pilots don't stop a company at its first password.
  expect(await loginCompany({ mode: 'PJ', enterpriseKey: 'KE100002' }, password())).toBeDefined();
  recover();
});

test("an answer without the customer's data logs nobody in, and says so", async () => {
  const gateway = standBefore(startSandbox().bank);
  // Each of the three operations still answers, but without its `login` part, so the app itself
  // has to notice what is lacking.
  for (const operation of [loginPF, loginNC, loginPJ]) gateway.at(operation, without('login'));
  const message = 'Não foi possível entrar agora';
  await expect(login(marina, password())).rejects.toThrow(message);
  await expect(login({ mode: 'NC', cpf: '22255588846' }, password())).rejects.toThrow(message);
  await expect(loginCompany({ mode: 'PJ', enterpriseKey: 'KE100002' }, password())).rejects.toThrow(message);
  // The failed attempts must leave no trace: neither a current user nor a stored account.
  expect([KovUser.isUserLoggedIn(), accounts.getAllAccounts()]).toEqual([false, []]);
});

test('customers without an account get their own pilots, even if somebody else on the same phone has just loaded theirs', async () => {
  // Answers any CPF with Rafael's record but puts the CPF in as `cpf` and `mci`, so that two CPFs
  // count as two different customers.
  const anyone = answerAnyone(loginNC, ({ body: { cpf }, bank }) => {
    return { login: { ...loginRecords.NC(bank.customers.rafael), cpf, mci: cpf, pilotAppsList: ['PIX_SAQUE'] } };
  });
  startSandbox({ answers: [anyone, answerAnyone(findPilots, () => ({ pilotAppsList: ['PIX_FAVORITOS'] }))] });
  const first = { mode: 'NC', cpf: '22255588846' } as const;
  await login(first, password());
  // The switch is turned on after the first login. That login makes no request for pilots, while
  // the two that follow may.
  parameters.qelParameters = { NC_PILOT_RULES: 'true' };
  await login({ mode: 'NC', cpf: '52998224725' }, password());
  await login(first, password());
  // The first customer started with PIX_SAQUE from the login's answer. Getting PIX_FAVORITOS now
  // takes a request of their own, although the second customer loaded a list just before.
  expect(KovUser.pilot).toEqual(['PIX_FAVORITOS']);
});

test('a login waits for the switches that the bank is still sending', async () => {
  const slow = answerAnyone(findParameters, async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return { parametros: { NC_PILOT_RULES: 'true' } };
  });
  startSandbox({ answers: [slow, answerAnyone(findPilots, () => ({ pilotAppsList: ['PIX_FAVORITOS'] }))] });
  // Deliberately not awaited: the answer takes a second, so the login begins while the switches
  // are still on their way. If it didn't wait, `NC_PILOT_RULES` would count as off and no pilots
  // would be requested.
  void refreshParameters();
  await login({ mode: 'NC', cpf: '22255588846' }, password());
  expect(KovUser.pilot).toEqual(['PIX_FAVORITOS']);
});

test.each([
  ['a wrong password', '11111111', 'Senha incorreta'],
  ['a lost password', '', 'Digite sua senha de novo'],
])("%s doesn't log anyone in", async (_, typed, message) => {
  startSandbox();
  await expect(login(marina, keepSecret(typed))).rejects.toThrow(message);
  expect([KovUser.isUserLoggedIn(), accounts.getAllAccounts()]).toEqual([false, []]);
});

test('a refusal of the card channel is shown as a wrong password, without the code that the bank sends for that', async () => {
  const refuse = vi.fn();
  await tellRefusal(new KovError('C416-000', { subject: 'Confira' }), {
    refuse,
  } as Partial<SecretFieldHandle> as SecretFieldHandle);
  // Between the sentence and "3 erros" no digit is allowed, so a code such as C416-000 in that
  // place would fail the test.
  expect(refuse).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^Verifique se sua senha está correta\. [^\d]+3 erros/));
});

test("a company's user can try again or create a new password, in whatever words the bank calls it wrong", async () => {
  pretendKit();
  render(<OverlayHost />);
  const navigate = vi.fn();
  vi.spyOn(KovNavigation, 'navigation', 'get').mockReturnValue({ navigate } as any);
  const field = { focus: vi.fn(), refuse: vi.fn() } as Partial<SecretFieldHandle> as SecretFieldHandle;
  // Starts a new refusal for each of the three ways out of the dialog. All share one field and one
  // `navigate` spy, so the counts below add up over the whole test.
  const refuse = () =>
    tellRefusal(new KovError('Verifique se sua senha está correta.'), field, { mode: 'PJ', enterpriseKey: 'J1234567' });
  const again = refuse();
  await press('Tentar de novo');
  await again;
  expect(field.focus).toHaveBeenCalledOnce();

  const closed = refuse();
  await pressLabel('Fechar');
  await closed;
  // Closing the dialog leads nowhere. This has to be checked before the last refusal, which does
  // navigate.
  expect(navigate).not.toHaveBeenCalled();

  const forgotten = refuse();
  await press('Criar nova senha');
  await forgotten;
  expect(navigate).toHaveBeenCalledExactlyOnceWith('PasswordRecover', expect.objectContaining({ enterpriseKey: 'J1234567' }));
  // For a company's user the dialog takes the place of the message at the field, so `refuse` isn't
  // called in any of the three cases.
  expect(field.refuse).not.toHaveBeenCalled();
});

test('customers abroad replace a blocked password in their own bank, because it has no way to unlock one', async () => {
  pretendKit();
  render(<OverlayHost />);
  startSandbox();
  const openBundle = vi.spyOn(KovBundleNavigation, 'openBundle').mockResolvedValue(undefined as never);
  const who = { mode: 'AAI', chave: 'KA100001' } as const;
  let refusal = new Error();
  // Tries 11111111, 22222222 and 33333333 in turn. Each rejection replaces `refusal`, so the error
  // of the third attempt, the one that finds the password blocked, is what remains.
  for (const wrong of ['1', '2', '3']) {
    refusal = await login(who, keepSecret(wrong.repeat(8))).then(
      () => refusal,
      (error) => error,
    );
  }
  const told = tellRefusal(refusal, null, who);
  await press('Criar nova senha');
  await told;
  // The key that was typed goes along, so the customer's own bank knows whose password is to be
  // replaced.
  expect(openBundle).toHaveBeenCalledExactlyOnceWith(BUNDLES.EXTERIOR, 'EsqueciMinhaSenha', {
    esqueciMinhaSenhaVindoLogin: { textoClienteInternacional: 'KA100001' },
  });
});

test.each([
  ['their own bank', {}, [[BUNDLES.EXTERIOR, 'Home']]],
  ['what they logged in for', { shouldExecutePendingOperation: false }, []],
])('after the login, customers abroad see %s', async (_, ending, opened) => {
  startSandbox();
  vi.spyOn(KovNavigation, 'reset').mockReturnValue();
  // `mockReset` also forgets calls recorded by an earlier test, which matters because the complete
  // list of calls is compared below.
  const openBundle = vi.spyOn(KovBundleNavigation, 'openBundle').mockReset();
  const entry = await login({ mode: 'AAI', chave: 'KA100001' }, password());
  if (entry) finish(entry, ending);
  // With an empty ending, `shouldExecutePendingOperation` is undefined, which isn't false, so
  // `finish` opens the bank above the home. Only an explicit false leaves the list empty.
  expect(openBundle.mock.calls).toEqual(opened);
});

test.each([
  ['a stored account', undefined, 'Correntista - loginScreen: '],
  ['the form', 'PASSWORD', 'Correntista, primeiro acesso - newAccount: '],
])('a login without an account, started from %s, is reported as such even if its pilots fail', async (_, loginType, where) => {
  parameters.qelParameters = { NC_PILOT_RULES: 'true' };
  const sent = vi.fn();
  // Notes the `loginType` that arrives at the bank and adds a greeting, which has to turn up in
  // the error report later.
  const greeted = answerAnyone(loginNC, ({ body, bank }) => {
    sent(body.loginType);
    return { login: loginRecords.NC(bank.customers.rafael), textoMensagem: 'Bem-vindo', mensagemSucesso: true };
  });
  const { bank, phone } = startSandbox({ answers: [greeted] });
  bank.misbehave(findPilots, 'fail');
  await expect(login({ mode: 'NC', cpf: '22255588846', loginType }, password())).rejects.toThrow();
  expect(sent).toHaveBeenCalledWith(loginType);
  // In a reported event the second element is the category and the fourth the JSON text. The
  // message has to contain the origin that belongs to the way the login was started.
  expect(JSON.parse(String(phone.reported.find(([, category]) => category === 'Login NC')?.[3]))).toEqual({
    msgError: expect.stringContaining(where),
    cliente: { textoMensagemLogin: 'Bem-vindo', mensagemSucessoLogin: true },
  });
  expect(JSON.stringify(phone.reported)).toContain('rulesNotFound');
});

// The number in each row is a place in the list below, and -1 stands for no match, since `all[-1]`
// is undefined. In the first row 1234-5, 80999-1 and the text '10' match 12345, 809991 and the
// number 10. The others lack the holder, name another branch or don't set `automaticLogin`.
test.each([
  [{ automaticLogin: true, branch: '1234-5', number: '80999-1', holder: '10' }, 1],
  [{ automaticLogin: true, branch: '12345', number: '809991' }, -1],
  [{ automaticLogin: true, branch: '99999', number: '809991', holder: 10 }, -1],
  [{ branch: '12345', number: '809991', holder: 10 }, -1],
])("for a company's login opened with %j, the account selected in advance is at %i", (ending, place) => {
  const all = ['700001', '809991'].map((numeroContratoOrigem) => ({
    dependenciaOrigem: '12345',
    numeroContratoOrigem,
    titularidade: 10,
  }));
  // `toBe` compares identity: the result has to be the very record from the list, not a copy.
  expect(findNamedAccount(all, ending)).toBe(all[place]);
});
