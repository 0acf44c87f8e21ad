/*
 * Runs the login's screens in a sandbox that stands in for the phone and the bank, and checks them
 * by what a customer sees, what callers receive and which screens are stacked. Most cases begin
 * with start, which stores two accounts and shows the login, and then type a password or open a
 * further screen above it. Accounts, parameters and the current user are shared module state, so
 * they are reset before each test.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { checking } from '@/base/operations/checking';
import { usePendingOperation } from '@/base/operations/usePendingOperation';
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { BASE_BUNDLE } from '@/core/bundles';
import { defineBundle } from '@/core/define-bundle';
import { AccessibilityUtil } from '@/core/device';
import { visitAnotherApp } from '@/core/device/testing';
import { ACCESS_EXPIRED } from '@/core/errors';
import { EventBus } from '@/core/events';
import { BundleStage, KovNavigation, pressBack, type ScreenProps } from '@/core/navigation';
import { listOperations } from '@/core/operations/listOperations';
import { QelParametersPersistenceAS as parameters } from '@/core/storage';
import { currentLogin, customerKey, KovSessionController, KovUser, keepSecret } from '@/core/user';
import { activeTheme } from '@/design-system/theme';
import { seeStack, stack } from '@/journeys/flow/testing';
import { type Answer, answerAnyone, startSandbox } from '@/sandbox';
import { KovLoaderIndicator } from '@/ui-kit/overlays/KovLoaderIndicator';
import { beginAt } from '../flow/other-screens';
import { LogoutService } from '../flow/session';
import { findParameters } from '../operations';
import { signInSafeMode } from '../safe-mode/safe-mode';
import { findSafeModeUsers, rememberSafeModeUser } from '../safe-mode/users';
import '@/ui-kit/register';
import { LOGIN_MODE } from '../flow/login-mode';
import { loginScreens } from '../screens';
import LoginContainer from './LoginContainer';

/**
 * Stands in for the real home but keeps its hook for pending operations, which the test of links
 * relies on to go on after a login.
 */
function Home({ navigation }: ScreenProps) {
  usePendingOperation(navigation);
  return null;
}
const empty = { screen: () => null };
const homes = { HomeTabContainer: { screen: Home }, HomeTabContainerSafeMode: empty };
// The stage needs these scenes before it is rendered. LoginContainer is added by hand because
// loginScreens leaves out the first screen.
defineBundle({
  name: BASE_BUNDLE,
  scenes: { LoginContainer: { screen: LoginContainer }, ...homes, StoreHome: empty, ...loginScreens },
});

/** Marina and Rafael have used this phone before. Nobody is logged in. */
async function start(answers: Answer[] = []) {
  const sandbox = startSandbox({ answers });
  // Without biometry the login asks for the password, which the tests can type.
  sandbox.phone.KovRNBiometry.hasBiometry = false;
  await sandbox.logIn('rafael');
  await sandbox.logIn('marina');
  // Ends the session but keeps both accounts stored: Marina's is a current account (PF), Rafael's
  // is that of a customer without one (NC).
  KovUser.clear();
  render(<BundleStage />);
  await screen.findByText('Bom te ver de novo.');
  return sandbox;
}
/**
 * A login opened above the first one leaves both password fields in the document. The last belongs
 * to the upper screen.
 */
const typePassword = async () => {
  const fields = await screen.findAllByLabelText('Senha de 8 dígitos');
  fireEvent.change(fields[fields.length - 1], { target: { value: '11223344' } });
};

// The stored clients are loaded before they are cleared, so that no account from an earlier test
// remains.
beforeEach(async () => {
  KovUser.clear();
  parameters.qelParameters = {};
  await accounts.loadClients();
  await accounts._clear();
});

test('a login opened by another feature returns to that feature', async () => {
  await start();
  const [onLoginSuccess, onDismiss] = [vi.fn(), vi.fn()];
  const params = { animated: false, showAccountType: ['nc'], navigateToHome: false, onLoginSuccess, onDismiss };
  const ask = () => KovNavigation.navigation?.push('LoginModal', params);

  // Closing the login has to reach onDismiss. The second login below uses the same parameters, so
  // the count at the end shows that a success doesn't call it again.
  ask();
  fireEvent.click(await screen.findByLabelText('fechar'));
  await waitFor(() => expect(onDismiss).toHaveBeenCalledOnce());

  ask();
  await screen.findByText('Olá, Rafael');
  await typePassword();
  // Index 0 is the button of the login underneath, index 1 that of the modal.
  fireEvent.click(screen.getAllByText('ENTRAR')[1]);
  await waitFor(() => expect(onLoginSuccess).toHaveBeenCalledOnce());
  expect(onLoginSuccess.mock.lastCall?.[0]).toMatchObject({ currentClient: { nickname: 'Rafael Moreira Dias' } });
  // Because navigateToHome is false, the modal disappears and the screen below it stays, instead
  // of the home.
  await waitFor(() => expect(stack()).toEqual(['LoginContainer']));
  expect(onDismiss).toHaveBeenCalledOnce();
});

test("a login for a specific account can't be used for another one, even if the account is new to the phone", async () => {
  await start();
  const loginMode = LOGIN_MODE.LOGIN_WITH_ACCOUNT_MODE;
  // No stored account has this number, so accountsFor returns an empty list and the customer has
  // to go through the form for new accounts.
  KovNavigation.navigation?.push('LoginModal', { animated: false, loginMode, branch: '12345', number: '908173', holder: 1 });
  fireEvent.click(await screen.findByText('ACESSAR SUA CONTA'));
  // The caller's 908173 arrives in the form as 90817-3, with its check digit set apart.
  const field = await screen.findByDisplayValue<HTMLInputElement>('90817-3');
  expect(field.readOnly || field.disabled).toBe(true);
  // The caller has already fixed the kind of account, so the form must not offer a choice.
  expect(screen.queryByText('Pessoa física')).toBeNull();
});

test('"another account" only offers the kinds that the caller accepts', async () => {
  await start();
  KovNavigation.navigation?.push('LoginModal', { animated: false, showAccountType: ['nc'] });
  await screen.findByText('Olá, Rafael');
  fireEvent.click(screen.getAllByText('Outra conta')[1]);
  // With a single accepted kind its form opens at once, without a list of kinds.
  await screen.findByText('Qual seu CPF e senha?');
});

// The same mode covers both cases: without needsLogin the caller just receives the chosen account,
// while a list that contains its kind requires the password too.
test.each([
  ['only chooses an account', undefined, false],
  ['has to log in for it', ['pf'] as 'pf'[], true],
])('when a feature opens the login, a customer who %s', async (_, needsLogin, loggedIn) => {
  await start();
  const onLoginSuccess = vi.fn();
  const loginMode = LOGIN_MODE.SELECT_ACCOUNT_MODE;
  const answer = { navigateToHome: false, onLoginSuccess, animated: false };
  const params = { loginMode, loginModeParameters: { needsLogin }, showAccountType: ['pf'], ...answer };
  KovNavigation.navigation?.push('LoginModal', params);
  await screen.findByText('SELECIONAR');
  if (needsLogin) await typePassword();
  fireEvent.click(screen.getByText('SELECIONAR'));
  await waitFor(() => expect(onLoginSuccess).toHaveBeenCalledOnce());
  // 45678 is Marina's account, the only stored one of the accepted kind.
  expect(onLoginSuccess.mock.lastCall?.[0]).toMatchObject({ currentClientAccountPF: { number: 45678 } });
  expect(KovUser.isUserLoggedIn()).toBe(loggedIn);
});

test('with a screen reader the login starts at its button, also after returning to it', async () => {
  vi.spyOn(AccessibilityUtil, 'isScreenReaderEnabled').mockReturnValue(true);
  const focusOnView = vi.spyOn(AccessibilityUtil, 'focusOnView').mockReturnValue();
  await start();
  // Wrapped like a ref, because focusOnView receives refs. The filter below compares the elements
  // inside them, as the ref objects themselves differ.
  const enter = { current: screen.getByRole('button', { name: /^entrar$/i }) };
  const timesFocused = () => focusOnView.mock.calls.filter(([view]) => (view as typeof enter).current === enter.current).length;
  await waitFor(() => expect(timesFocused()).toBe(1));
  KovNavigation.navigation?.navigate('NewAccount', { animated: false });
  fireEvent.click(await screen.findByLabelText('voltar'));
  await waitFor(() => expect(timesFocused()).toBe(2));
  // The spies sit on an object that all tests share. Left in place, they would keep the screen
  // reader on for the tests that follow.
  vi.restoreAllMocks();
});

test('if the phone requests a login, the password field is ready immediately', async () => {
  await start();
  beginAt('LoginContainer', { quickLogin: true });
  await waitFor(() => expect(document.activeElement).toBe(screen.getByLabelText('Senha de 8 dígitos')));
});

test('the login starts with the account that the phone names', async () => {
  await start();
  // Without a named account the login greets Rafael, so the later greeting for Marina can only
  // come from the parameters.
  beginAt('LoginContainer');
  await screen.findByText('Olá, Rafael');
  beginAt('LoginContainer', { branch: '1234-5', number: '45678-9', holder: '1' });
  await screen.findByText('Olá, Marina');
});

test('safe mode starts as soon as the bank turns it on, with its last user and the theme of the selected one', async () => {
  const bento = { nickname: 'Bento', accountDescription: 'Conta 33108-2', accountAccessibilityLabel: 'Conjunta' };
  await rememberSafeModeUser(
    { agencia: '12345', conta: '331082', titularidade: 1 },
    { ...bento, theme: 'velmar', saldoDisponivel: 0 },
  );
  // The bank's answer has to wait until the normal login was visible, because it replaces that.
  let letBankAnswer = () => {};
  const seen = new Promise<void>((resolve) => {
    letBankAnswer = resolve;
  });
  // The answer hangs on a promise that is resolved after start has seen the normal login's
  // greeting.
  const { phone } = await start([answerAnyone(findParameters, () => seen.then(() => ({ parametros: { SAFE_MODE: true } })))]);
  // Her stored record is kept for its mci, which is compared with the customer key further down.
  const [marina] = accounts.getAllClient().filter(({ accounts: [{ nickname }] }) => nickname?.startsWith('Marina'));
  letBankAnswer();
  // Bento is the last user of safe mode, so his entry and his theme come first, although the
  // normal login knows only Marina and Rafael.
  fireEvent.click(await screen.findByLabelText('Bento. Conjunta'));
  await waitFor(() => expect(activeTheme().id).toBe('velmar'));
  fireEvent.click(await screen.findByText('Marina Duarte Alves'));
  await screen.findByLabelText(/^Marina Duarte Alves\. /);
  await waitFor(() => expect(activeTheme().id).toBe('vedadu_branco'));

  await typePassword();
  fireEvent.click(screen.getByText('ENTRAR'));
  await waitFor(() => expect(stack()).toEqual(['HomeTabContainerSafeMode']));
  // The event carries branch and account with their check digits but without hyphens: 1234-5 and
  // 45678-9 become 12345/456789.
  expect(phone.reported).toContainEqual(['sendEvent', 'LOGIN_SAFE_MODE_SUCCESS', { agenciaeconta: '12345/456789' }]);
  const users = await findSafeModeUsers();
  // The latest user comes first, so Marina's login moves her ahead of Bento.
  expect(users.map(({ nickname }) => nickname)).toEqual(['Marina Duarte Alves', 'Bento']);
  // Her balance must not be stored with the remembered user.
  expect(users[0]).not.toHaveProperty('saldoDisponivel');

  // What she stores belongs to her, and nothing is left for the next customer.
  const login = currentLogin();
  // A customer whose account is stored is identified by the mci. The login is fetched before the
  // logout, so that its isOver can still be read afterwards.
  expect(customerKey()).toBe(String(marina.mci));
  LogoutService.logout();
  expect([login.isOver, customerKey()]).toEqual([true, '']);

  // Customers whom this phone doesn't know yet have a key too.
  await signInSafeMode({ mode: 'PF', agencia: '12345', conta: '724051', titularidade: 1 }, keepSecret('11223344'));
  // Without a stored account the key is made of branch, account and holder.
  expect(customerKey()).toBe('12345/724051/1');
});

test('if the session is over, a link goes on after the next login, unless the customer was back on the home', async () => {
  const shop = { opr: 'loja', rn: true, target: 'StoreHome', targetBundle: BASE_BUNDLE, loginRequired: true };
  const { phone } = await start([answerAnyone(listOperations, () => ({ operacoes: [{ ...shop, checkAuthorization: false }] }))]);
  async function logIn() {
    await typePassword();
    fireEvent.click(screen.getByText('ENTRAR'));
  }
  await logIn();
  await seeStack('HomeTabContainer');
  // The phone holds the link until the app asks for it. The visibility event imitates the app
  // coming to the front, after which the link opens above the home.
  phone.KovRNLoginManager.setPendingOperation('loja', { opr: 'loja' }, 'ADDRESSED_TO_REACT_PENDING_OPERATION', false);
  document.dispatchEvent(new Event('visibilitychange'));
  await seeStack('HomeTabContainer', 'StoreHome');

  // The access expires while the link's screen is open, so the next login has to lead back there.
  EventBus.publish(ACCESS_EXPIRED);
  await logIn();
  await seeStack('HomeTabContainer', 'StoreHome');

  // Going back to the home finishes the link. The next expiry must therefore end on the home
  // alone, with no operation left marked as opened.
  pressBack();
  await seeStack('HomeTabContainer');
  EventBus.publish(ACCESS_EXPIRED);
  await logIn();
  await seeStack('HomeTabContainer');
  expect(checking.getState().opened).toBeUndefined();
});

test('ten minutes without a touch end the login, so that nobody else reads the name and balance', async () => {
  await start();
  await typePassword();
  fireEvent.click(screen.getByText('ENTRAR'));
  await seeStack('HomeTabContainer');
  // Moves the clock relative to the last activity, which is read anew at each call. The two calls
  // lie on either side of the limit: 9 minutes are 540,000 ms, 11 are 660,000 ms.
  const returnAfter = (minutes: number) => {
    vi.spyOn(Date, 'now').mockReturnValue(Number(KovSessionController.lastActivity) + minutes * 60_000);
    visitAnotherApp();
  };
  returnAfter(9);
  expect(KovUser.isUserLoggedIn()).toBe(true);
  returnAfter(11);
  expect(KovUser.isUserLoggedIn()).toBe(false);
  await screen.findByText('Seu acesso expirou. Entre novamente para continuar.');
});

test.each([false, true])(
  'while the loader is visible, the login button only works if the bank allows it: %s',
  async (isWanted) => {
    const features = { ENABLE_LOGIN_ON_LOADING: isWanted };
    const { phone } = await start([answerAnyone(findParameters, () => ({ parametros: features }))]);
    // Set directly as well, so that the feature doesn't depend on when the bank's answer is
    // processed.
    parameters.qelParameters = features;
    await typePassword();
    const enter = screen.getByText('ENTRAR');
    KovLoaderIndicator.show();
    // Stops the login at its first step that matters here. Whether this was called at all tells if
    // the press was accepted.
    const asked = vi.spyOn(phone.KovRNLoginManager, 'getParameterLogin').mockImplementation(() => {
      throw new Error('This far is enough');
    });
    fireEvent.click(enter);
    // Has to come before the count: in the blocked case zero calls would be true even before the
    // press was handled.
    await waitFor(() => expect(phone.reported.flat()).toContain(isWanted ? 'ENTRAR' : 'ENTRAR||BLOCKED'));
    await waitFor(() => expect(asked).toHaveBeenCalledTimes(Number(isWanted)));
    // The loader is shared too and would otherwise still count as busy in the next case.
    KovLoaderIndicator.hide();
  },
);
