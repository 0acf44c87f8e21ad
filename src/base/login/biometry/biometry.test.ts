/*
 * Runs the biometric login against a sandbox with a simulated phone and bank. The usual path is to
 * log in, save a credential, replace some of the phone's functions, and then check the outcome
 * together with what remains stored. Replacements come after the setup they would otherwise
 * disturb. Prompts are answered by emitting `UpdateBiometry` events or by settling the system
 * prompt's promise.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import type { AccountRecord, ClientRecord } from '@/core/accounts';
import type { Navigation } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { answering, pretendKit, standBefore } from '@/journeys/testing';
import { startSandbox } from '@/sandbox';
import * as flow from '../flow/sign-in';
import { createCredential } from '../operations';
import { useLogin } from '../screen/useLogin';
import { BiometryManager } from './BiometryManager';
import { decline, type OfferParams, saveBiometry } from './offer';
import { offerBiometry } from './offerBiometry';

// `KovUser` is shared by all tests here, and `BiometryManager` takes its default customer from it,
// so a login left over from one test would leak into the next.
beforeEach(() => KovUser.clear());

/**
 * An event without `event` or `cancel` stands for a touch that wasn't recognised. `failures(3)`
 * gives three of them.
 */
const failures = (count: number) => Array(count).fill({});

// The outcomes differ in what they do to the credential: just "-8" makes `authenticate` drop it.
// Three failed touches followed by closing give false and keep it, while a fourth failure gives
// "-8".
test.each([
  ['recognises the customer', [{}, { event: true }], true, true],
  ['is closed', [{ cancel: true }], false, true],
  ['fails for now', [{ event: '-3' }], '-3', true],
  ['gives up', [{ event: '-8' }], '-8', false],
  ['fails three times and then closes', [...failures(3), { cancel: true }], false, true],
  ['fails too often', failures(4), '-8', false],
])('a fingerprint prompt that %s', async (_, events, outcome, keepsCredential) => {
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  const account = KovUser.account as AccountRecord;
  await BiometryManager.saveBiometry(account);
  expect(await BiometryManager.accountHasBiometry(account)).toBe(true);

  const listening = vi.spyOn(phone.KovRNBiometry, 'addListener');
  // Emits the whole series at once, as soon as the prompt starts the sensor, so the listener has
  // to be in place before that call.
  phone.KovRNBiometry.authenticateBiometry = () => {
    for (const event of events) phone.emit('UpdateBiometry', event);
  };
  expect(await BiometryManager.authenticate(account)).toBe(outcome);
  expect(await BiometryManager.accountHasBiometry(account)).toBe(keepsCredential);
  expect(Boolean(await BiometryManager.readCredential(account))).toBe(keepsCredential);
  // One subscription has to last through all the events of a prompt, also when several touches
  // fail.
  expect(listening).toHaveBeenCalledOnce();
});

test.each([
  ['marina', true],
  ['rafael', true],
  ['aurora', true],
  ['helena', false],
] as const)("%s is offered the fingerprint login, which the bank's units abroad don't have: %s", async (name, isOffered) => {
  await startSandbox().logIn(name);
  expect(await BiometryManager.shouldOffer(KovUser.account as AccountRecord)).toBe(isOffered);
});

test.each([
  ['ios', 'o leitor de digital'],
  ['android', 'a biometria'],
] as const)('a phone with %s offers it even if only its system can recognise the customer', async (platform, means) => {
  const { phone, logIn } = startSandbox({ platform });
  const { KovRNBiometry: biometry } = phone;
  // With `hasBiometry` false, `deviceHasBiometry` falls through to `isSupported`, and
  // `authenticate` picks the system's prompt on Android too.
  Object.assign(biometry, { hasBiometry: false, isSupported: async () => true });
  await logIn('marina');
  const account = KovUser.account as AccountRecord;
  expect(await BiometryManager.shouldOffer(account)).toBe(true);
  const prompt = vi.spyOn(biometry, 'authenticate').mockResolvedValue();
  expect(await BiometryManager.authenticate(account)).toBe(true);
  expect(prompt).toHaveBeenCalledWith(`Desbloquear usando ${means}.`, 'Utilizar senha');
  // Same account and same count of offers, so the changed answer can come from the device check
  // alone.
  biometry.isSupported = async () => false;
  expect(await BiometryManager.shouldOffer(account)).toBe(false);
});

test("customers whose phone has no storage left can log in, but aren't offered the fingerprint login", async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  const client = KovUser.currentClient as ClientRecord;
  // Throws as a browser does when its storage is full.
  const setItem = vi.fn(() => {
    throw new Error('The quota has been exceeded');
  });
  // Replaced after the login, so that the failure hits the offer and not the login.
  vi.stubGlobal('localStorage', { getItem: () => null, setItem });
  expect(await offerBiometry({ client, account: client.accounts[0] })).toBe(false);
  // Proves that a write was attempted. Otherwise the false above could come from an earlier check
  // and the test would say nothing about full storage.
  expect(setItem).toHaveBeenCalled();
  vi.unstubAllGlobals();
});

test('after a restore from a backup, which contains no tokens, customers use the password and can enable biometric login again', async () => {
  const customer = pretendKit();
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  const account = KovUser.account as AccountRecord;
  await BiometryManager.saveBiometry(account);
  // Set after the saving, so the account is still marked as having biometric login while the phone
  // holds no token. The prompt succeeds, then `getToken` rejects, which `readCredential` turns
  // into undefined.
  Object.assign(phone.KovRNBiometry, {
    authenticateBiometry: () => phone.emit('UpdateBiometry', { event: true }),
    getToken: async () => Promise.reject(new Error('No token')),
    saveBiometry: async () => false,
  });
  const { result } = renderHook(() => useLogin(account));
  await act(() => result.current.enterWithBiometry());
  expect(customer.saw.at(-1)).toContain('digite a senha');
  // `shouldOffer` is false while the account counts as enabled, so true here shows that the mark
  // was removed, although the phone's `saveBiometry` returns false.
  await vi.waitFor(async () => expect(await BiometryManager.shouldOffer(account)).toBe(true));
});

test.each([
  ['wait', 1],
  ['press again', 1],
  ['use the password', 0],
  ['leave', 0],
])('if the phone takes long to release the credential, customers who %s are logged in %i times', async (choice, times) => {
  pretendKit();
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  const account = KovUser.account as AccountRecord;
  await BiometryManager.saveBiometry(account);
  phone.KovRNBiometry.authenticateBiometry = () => phone.emit('UpdateBiometry', { event: true });
  // A placeholder until the promise below hands over its `resolve`, which happens synchronously in
  // the constructor.
  let release = (_: string) => {};
  const released = new Promise<string>((resolve) => {
    release = resolve;
  });
  // Repeated calls get the same promise, so a single `release` answers both presses.
  const asked = vi.spyOn(phone.KovRNBiometry, 'getToken').mockReturnValue(released);
  const signedIn = vi.spyOn(flow, 'signIn').mockResolvedValue();

  const { result, unmount } = renderHook(() => useLogin(account));
  const logins = [result.current.enterWithBiometry()];
  // The customer's choice has to fall in the time when the credential is requested but not yet
  // released.
  await vi.waitFor(() => expect(asked).toHaveBeenCalledOnce());
  if (choice === 'press again') logins.push(result.current.enterWithBiometry());
  if (choice === 'use the password') act(result.current.usePassword);
  if (choice === 'leave') unmount();
  // Pressing again makes this 2, otherwise it is 1. Waiting for it ensures that the second press
  // is also pending before the release.
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(logins.length));
  release('token');
  await Promise.all(logins);
  // Two presses end in one login, and a credential that arrives after leaving or after choosing
  // the password isn't used.
  expect(signedIn).toHaveBeenCalledTimes(times);
  signedIn.mockRestore();
});

test('one touch of the sensor only answers the latest prompt', async () => {
  const { phone } = startSandbox();
  // Does nothing, so both prompts stay open until the event below.
  phone.KovRNBiometry.authenticateBiometry = () => {};
  // An empty account will do, because `authenticate` touches the account just for the outcome
  // "-8".
  const prompts = [BiometryManager.authenticate({} as any), BiometryManager.authenticate({} as any)];
  phone.emit('UpdateBiometry', { event: true });
  // Opening the second prompt settles the first with false, so one touch can't confirm both.
  expect(await Promise.all(prompts)).toEqual([false, true]);
});

// The system's codes are translated: "-1" counts as closing and gives false, "-2" becomes the
// temporary "-3", and "-8" passes through and costs the customer the credential.
test.each([
  ['-1', false, true],
  ['-2', '-3', true],
  ['-8', '-8', false],
])('a prompt on an iPhone that ends with %s', async (code, outcome, keepsCredential) => {
  const { phone, logIn } = startSandbox({ platform: 'ios' });
  await logIn('marina');
  const account = KovUser.account as AccountRecord;
  await BiometryManager.saveBiometry(account);
  const prompt = vi.spyOn(phone.KovRNBiometry, 'authenticate').mockRejectedValue({ code });
  vi.spyOn(phone.KovRNBiometry, 'saveBiometry').mockRejectedValue(new Error('locked')); // so nothing can be deleted
  expect(await BiometryManager.authenticate(account)).toBe(outcome);
  expect(prompt).toHaveBeenCalledWith(expect.stringMatching(/^Desbloquear usando o .+\.$/), 'Utilizar senha');
  // For "-8" this is false even though the phone rejects the deletion, so the account's mark
  // doesn't depend on the phone's cooperation.
  expect(await BiometryManager.accountHasBiometry(account)).toBe(keepsCredential);
});

test.each(['the phone keeps nothing', 'no account is named', 'the bank sends no credential'])(
  "accepting the offer isn't reported as a success if %s",
  async (why) => {
    const customer = pretendKit();
    const { bank, phone, logIn } = startSandbox();
    await logIn('marina');
    // An empty answer lacks `credencial`, so `saveBiometry` gives false without asking the phone
    // to store anything.
    if (why === 'the bank sends no credential') standBefore(bank).at(createCredential, answering(200, {}));
    else phone.KovRNBiometry.saveBiometry = () => Promise.reject(new Error('Canceled'));
    const currentClientAccountPF = why === 'no account is named' ? undefined : KovUser.account?.accountPF;
    // `firstAccess` skips the password prompt, so the failure arises in the saving itself. Without
    // a named part, `accountOf` finds no account and the same error follows.
    expect(await saveBiometry({ firstAccess: true, currentClientAccountPF })).toBe(false);
    // The space at the end belongs to the tracked text.
    expect(JSON.stringify(phone.reported)).toContain('Não foi possível persistir a biometria. Logado: true ');
    await vi.waitFor(() => expect(customer.saw.at(-1)).toContain('Você continua entrando com sua senha'));
  },
);

/** Declines the offer for a customer with biometric login. Returns the callbacks that were called, in order. */
async function declineOffer(params: OfferParams, ...callbacks: (keyof OfferParams)[]) {
  const called: string[] = [];
  // Makes an object of functions that each append their own name to `called`, which turns the
  // order of calls into a comparable string.
  const noting = (...names: string[]) => Object.fromEntries(names.map((name) => [name, () => called.push(name)]));
  const { accountPF, accountPJ, accountNC } = KovUser.account ?? {};
  const parts = { currentClientAccountPF: accountPF, currentClientAccountPJ: accountPJ, currentClientAccountNC: accountNC };
  // `callback` is left out, because its mere presence changes the way `leave` takes. Tests that
  // want it name it in `callbacks`.
  const always = noting('callbackBiometry', 'onLoginSuccessCallback', 'onSelectClientAccount', 'disabledCallback');
  await decline(
    { ...params, ...parts, ...always, ...noting(...callbacks) },
    noting('goBack', 'navigate') as unknown as Navigation,
  );
  return called.join(' ');
}

// For marina without parameters, `leave` goes back and calls `callbackBiometry`, then `decline`
// adds `disabledCallback`. On a first access with `navigateToHome: false` it stops after
// `onLoginSuccessCallback`. The user of a company, aurora, goes back even on a first access,
// unless `callback` takes over, and also gets `onSelectClientAccount`.
test.each([
  ['marina', {}, [], 'goBack callbackBiometry disabledCallback'],
  ['marina', { firstAccess: true, navigateToHome: false }, [], 'onLoginSuccessCallback disabledCallback'],
  ['rafael', { firstAccess: true, navigateToHome: false }, [], 'onLoginSuccessCallback disabledCallback'],
  ['aurora', { firstAccess: true }, [], 'goBack callbackBiometry onSelectClientAccount disabledCallback'],
  ['aurora', { firstAccess: true }, ['callback'], 'callback onSelectClientAccount disabledCallback'],
  ['aurora', {}, ['callback'], 'goBack callback onSelectClientAccount disabledCallback'],
] as const)(
  '%s declines an offer opened with %j and %j, which removes the token and continues with %s',
  async (name, params, more, way) => {
    await startSandbox().logIn(name);
    const account = KovUser.account as AccountRecord;
    await BiometryManager.saveBiometry(account);
    expect(await declineOffer(params, ...more)).toBe(way);
    expect(await BiometryManager.accountHasBiometry(account)).toBe(false);
  },
);

test("if the phone couldn't delete the token, it isn't reported as removed", async () => {
  const customer = pretendKit();
  const { phone, logIn } = startSandbox();
  await logIn('marina');
  await BiometryManager.saveBiometry(KovUser.account as AccountRecord);
  // Replaced after the credential was stored, so just the deletion fails.
  phone.KovRNBiometry.saveBiometry = async () => false;
  // The empty string means that neither navigation nor a callback ran: `decline` returns before
  // `leave` and the customer stays on the screen.
  expect(await declineOffer({})).toBe('');
  await vi.waitFor(() => expect(customer.saw.at(-1)).toContain('Não foi possível desabilitar'));
});
