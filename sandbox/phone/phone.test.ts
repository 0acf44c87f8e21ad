/*
 * Tests the simulated phone through the shell modules that the app itself calls. Each test starts
 * a sandbox, and some then play the outside world: they replace the phone's holder, emit an event
 * or move money at the bank. The results are read from what the modules return or from what
 * listeners and callbacks were told.
 */
import { expect, test, vi } from 'vitest';
import { removeAccount } from '@/base/device/accounts/removeAccount';
import { endSession } from '@/base/login/operations';
import type { AccountRecord } from '@/core/accounts';
import {
  KovEventEmitter,
  KovFileSelector,
  KovRNBiometry,
  KovRNFileSelector,
  KovRNNotificationManager,
  KovRNRenderer,
  KovSelfie,
  NativeShell,
} from '@/core/shell';
import { KovUser } from '@/core/user';
import { startSandbox } from '@/sandbox';
import { isOnPhone } from '../bank/messages';

test("a fingerprint token is stored for its account until it's removed", async () => {
  startSandbox();
  const account = { account: '1234-45678-1' };
  await KovRNBiometry.saveBiometry({ ...account, token: 'secret' });
  expect(await KovRNBiometry.getToken(account)).toBe('secret');
  await expect(KovRNBiometry.getToken({ account: 'other' })).rejects.toThrow();
  // An empty token deletes the entry, so the account then fails like an unknown one.
  await KovRNBiometry.saveBiometry({ ...account, token: '' });
  await expect(KovRNBiometry.getToken(account)).rejects.toThrow();
});

test('the app is told when it returns to the foreground, until it stops listening', async () => {
  const { phone } = startSandbox();
  const heard = vi.fn();
  const subscription = KovEventEmitter.createEventEmitterOnResume(heard);
  // `execute` returns before the visit is over, hence the wait for the event on the next line.
  KovRNRenderer.execute('tela/ResponderQuestionario/entrada', undefined);
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce());
  subscription.remove();
  // Removing a subscription twice must do no harm.
  subscription.remove();
  phone.emit('OnResume');
  expect(heard).toHaveBeenCalledOnce();
});

test('a chosen file is returned as Base64, and a cancelled choice as undefined', async () => {
  const { phone } = startSandbox();
  const choose = () =>
    new Promise((resolve) => {
      // The callback also runs after a cancelled choice; otherwise this promise would stay open.
      KovRNFileSelector.fileSelector(KovFileSelector.FROM_PDF, {}, (base64, size) => resolve([base64, size]));
    });
  phone.holder.chooseFile = async () => new Blob(['olá']);
  // "olá" has three letters but four bytes in UTF-8, where "á" is C3 A1. `btoa` wants one
  // character for each byte, and the size counts bytes.
  expect(await choose()).toEqual([btoa('ol\xc3\xa1'), 4]);
  phone.holder.chooseFile = async () => undefined;
  expect(await choose()).toEqual(['', 0]);
  // With the choice still cancelled, the selfie has no image to give.
  await expect(KovSelfie.captureImage()).rejects.toThrow();
});

test('the phone gets each message once, even if several screens ask at the same time', async () => {
  startSandbox();
  const ask = async () => JSON.parse(await KovRNNotificationManager.getMessages()) as { codigoDoPush: string }[];
  // Both calls start before either has a reply, so they share one request.
  const codes = (await Promise.all([ask(), ask()])).map((all) => all.map(({ codigoDoPush }) => codigoDoPush));
  expect(codes[0].length).toBeGreaterThan(0);
  // A set drops repeated codes and keeps the order, so the comparison fails if a code comes twice.
  for (const each of codes) expect(each).toEqual([...new Set(each)]);
});

test('the app learns of a new message also if a screen has asked for it, because others show how many there are', async () => {
  const { bank } = startSandbox();
  // Opens the inbox. What this first request brings isn't announced, because the caller receives
  // it anyway.
  await KovRNNotificationManager.getMessages();
  const told = vi.fn();
  KovRNNotificationManager.addListener('UpdateMessagesScreen', told);
  // The same codes as before are no news.
  await KovRNNotificationManager.getMessages();
  expect(told).not.toHaveBeenCalled();
  bank.move({ to: bank.customers.marina.accounts[0], amount: 100, description: 'Depósito' });
  await KovRNNotificationManager.getMessages();
  // The event is sent before `getMessages` resolves, so there is nothing more to wait for.
  expect(told).toHaveBeenCalledOnce();
});

test('the bank only sends a phone the messages of whoever has logged in there and not removed their account, also after the logout', async () => {
  const { bank, logIn } = startSandbox();
  bank.isOnPhone = isOnPhone;
  const hasNews = () => new Promise((resolve) => KovRNNotificationManager.showNotificationBadge((_, shown) => resolve(shown)));
  // The deposit is for Marina, before anyone has logged in. Rafael's login must not reveal it,
  // while hers must.
  bank.move({ to: bank.customers.marina.accounts[0], amount: 100, description: 'Depósito' });
  await logIn('rafael');
  expect(await hasNews()).toBe(false);
  await logIn('marina');
  await endSession();
  expect(await hasNews()).toBe(true);
  await removeAccount(KovUser.account as AccountRecord);
  expect(await hasNews()).toBe(false);
});

test("a bundle that doesn't exist can't be opened", async () => {
  startSandbox();
  // The message has to contain the name of the bundle that was asked for.
  await expect(NativeShell.openBundle('qel-nothing', {})).rejects.toThrow('qel-nothing');
});
