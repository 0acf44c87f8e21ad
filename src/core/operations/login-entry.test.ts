/*
 * Runs the login entry against a sandbox and a fake navigation that remembers the last screen
 * shown. If somebody is logged in, the tests look at how the promise settles; otherwise they look
 * at the login screen and its parameters. The last test plays the whole course, from the login
 * screen to the home, by calling the screen's callbacks and reporting activities itself.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type AccountRecord, AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import type { Navigation, NavigationRecord } from '@/core/navigation';
import { reportActivity } from '@/core/ports';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { LoginEntryResolver } from '.';

type Name = Parameters<ReturnType<typeof startSandbox>['logIn']>[0];

let shown: { screen: string; params: any } | undefined;
/**
 * Both navigate and push end here, so the tests don't depend on which of them opens the login.
 */
const show = (screen: unknown, params: any) => {
  shown = { screen: String(screen), params };
};
const navigation = { navigate: show, push: show } as unknown as Navigation;
let logIn: ReturnType<typeof startSandbox>['logIn'];

beforeEach(async () => {
  shown = undefined;
  // A customer left over from the previous test would be compared with the record, and no login
  // screen would open.
  KovUser.clear();
  await accounts.loadClients();
  await accounts._clear();
  // The parentheses are needed because a statement that starts with a brace would be read as a
  // block.
  ({ logIn } = startSandbox());
});

/** Logs these customers in and out, so that the phone knows their accounts. The last one is the most recent. */
async function known(...names: Name[]) {
  // One after the other, as the order of the names decides which account is the most recent.
  for (const name of names) {
    await logIn(name);
    await new Promise((resolve) => setTimeout(resolve, 2)); // accounts are sorted by the time of their last access
  }
  KovUser.clear();
}
/**
 * The caller's members come last, so a test can also replace the type. Errors thrown at once
 * aren't turned into rejections.
 */
const enter = (record: Partial<NavigationRecord>) => LoginEntryResolver.performLogin({ type: 1, ...record }, navigation);

const marina = { branch: '1234-5', number: '45678-9', holder: 1 };
const aurora = { enterpriseKey: 'KE100001' };
const rafael = { cpf: '222.555.888-46' };

// The second row spells marina's account differently and still matches. The third changes only the
// check digit of the branch and is refused.
it.each<[Name, Partial<NavigationRecord>, string | true]>([
  ['marina', {}, true],
  ['marina', { targetAccount: { branch: '012345', number: '456789', holder: '1' } }, true],
  ['marina', { targetAccount: { ...marina, branch: '1234-6' } }, 'USER_LOGGED_INCOMPATIBLE_ACCOUNT'],
  ['marina', { targetAccount: aurora }, 'USER_LOGGED_INCOMPATIBLE_ACCOUNT'],
  ['aurora', {}, 'USER_LOGGED_INCOMPATIBLE_AUDIENCE'],
  ['aurora', { audiences: ['pf', 'pj'], targetAccount: aurora }, true],
  ['rafael', { audiences: ['nc'], targetAccount: rafael }, true],
  ['helena', { audiences: ['pf', 'pj', 'nc'] }, 'USER_LOGGED_INCOMPATIBLE_AUDIENCE'],
  ['helena', { audiences: ['aai'], targetAccount: { chaveCliente: 'KA100001' } }, true],
  ['helena', { audiences: ['aai'], targetAccount: { chaveCliente: 'KA100002' } }, 'USER_LOGGED_INCOMPATIBLE_ACCOUNT'],
])('compares %s, who is logged in, with %j', async (name, record, outcome) => {
  await logIn(name);
  // The catch turns a rejection into its message, so that one column can hold both outcomes.
  expect(await enter(record).catch((error) => error.message)).toBe(outcome);
  // Even a customer who doesn't fit gets an error and no login screen.
  expect(shown).toBeUndefined();
});

// With marina and then helena known, helena is the more recent, but the default audience 'pf'
// picks marina. A target that the phone doesn't know opens a new account's form, filled in and
// locked: '30218' becomes '3021-8'.
it.each<[Name[], Partial<NavigationRecord>, string, object]>([
  [[], {}, 'NewAccount', { accountTypesToShow: ['pf'], editingDisabled: false, formParameters: { branch: '', account: '' } }],
  [['aurora'], {}, 'NewAccount', { accountTypesToShow: ['pf'] }],
  [['marina'], {}, 'LoginModal', { ...marina, showAccountType: ['pf'], loginMode: undefined }],
  [['marina', 'helena'], {}, 'LoginModal', marina],
  [['marina', 'rafael'], { audiences: ['nc'] }, 'LoginModal', { cpf: '22255588846', showAccountType: ['nc'] }],
  [['helena'], { audiences: ['aai'] }, 'LoginModal', { chaveCliente: 'KA100001', showAccountType: ['aai'] }],
  [['marina'], { targetAccount: marina }, 'LoginModal', { ...marina, loginMode: 'loginWithAccountMode' }],
  [
    ['marina'],
    { targetAccount: { branch: '30218', number: '120095', holder: 2 } },
    'NewAccount',
    { editingDisabled: true, formParameters: { branch: '3021-8', account: '12009-5', holder: 2 } },
  ],
])('with %j on the phone, a login for %j opens %s', async (names, record, screen, params) => {
  await known(...names);
  // Not awaited, since the promise stays open until the customer logs in or closes the screen.
  void enter(record);
  expect(shown).toEqual({ screen, params: expect.objectContaining(params) });
});

it("only accepts the customer's identity from outside", async () => {
  await known('marina');
  // These names steer the login screen, so each would change its behaviour if it were passed on.
  const foreign = { onLoginSuccess: 'x', loginMode: 'x', navigateToHome: false, showAccountType: ['nc'] };
  void enter({ targetAccount: { ...marina, ...foreign } });
  expect(shown?.params).toMatchObject({ loginMode: 'loginWithAccountMode', navigateToHome: true, showAccountType: ['pf'] });
  expect(shown?.params.onLoginSuccess).toBeTypeOf('function');
  // Holder 2 isn't known on the phone, so this takes the other path, through the form for a new
  // account. Here toEqual shows that nothing foreign got into the form.
  void enter({ targetAccount: { ...marina, holder: 2, ...foreign } });
  expect(shown?.params.formParameters).toEqual({ branch: '1234-5', account: '45678-9', holder: 2 });
});

it('refuses invalid targets immediately', async () => {
  await known('marina');
  // The error is thrown during the call and not through the promise, hence toThrow without
  // rejects.
  expect(() => enter({ targetAccount: { holder: 1 } })).toThrow('UNKNOWN_TARGET_ACCOUNT');
  // A PF account without an id, for a single call only.
  vi.spyOn(accounts, 'getAllAccounts').mockReturnValueOnce([{ accountPF: {} } as AccountRecord]);
  expect(() => enter({})).toThrow('UNKNOWN_AUDIENCE');
});

it('continues when the home appears, if the right customer has logged in', async () => {
  const result = vi.fn();
  const logInFor = (record: Partial<NavigationRecord>) => {
    // Success and failure reach the same mock, as true or as the error's message.
    const settled = enter(record).then(result, ({ message }) => result(message));
    // Takes the part of the login screen, which reports its success through this callback.
    shown?.params.onLoginSuccess();
    return settled;
  };
  const home = () => reportActivity({ kind: 'screen', name: 'HomeTabContainer' });

  const first = logInFor({});
  await logIn('marina');
  reportActivity({ kind: 'screen', name: 'BiometryOffer' });
  // Gives queued promise callbacks a turn, so that a result which came too early would be noticed.
  await Promise.resolve();
  expect(result).not.toHaveBeenCalled();
  home();
  await first;
  expect(result).toHaveBeenCalledWith(true);

  KovUser.clear();
  // Somebody other than the target logs in, which is refused once the home is shown.
  const other = logInFor({ targetAccount: marina });
  await logIn('otavio');
  home();
  await other;
  expect(result).toHaveBeenLastCalledWith('USER_LOGGED_INCOMPATIBLE_ACCOUNT');

  KovUser.clear();
  const left = logInFor({});
  await logIn('marina');
  // Logging out before the home appears drops the waiting navigation, with the same error as when
  // a newer one replaces it.
  KovUser.clear();
  await left;
  expect(result).toHaveBeenLastCalledWith('PENDING_NAVIGATION_REPLACED');

  // No success is reported this time: the customer just closes the login screen.
  const closed = enter({});
  shown?.params.onDismiss();
  await expect(closed).rejects.toThrow('CANCELED');
});
