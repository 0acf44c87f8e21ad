/*
 * Checks what the phone forgets at a logout and what it forgets only when the account is removed.
 * Each row of the table leaves one trace, tells how to find it, and names the end at which it has
 * to be gone. The shared body goes through a logout, a new login, the removal and one more login.
 * The last test covers a clipboard whose content has changed since.
 */
import { beforeAll, expect, test } from 'vitest';
import { LogoutService } from '@/base/login';
import { enabling, isKovCodeEnabled } from '@/base/security/kov-code/kov-code';
import type { AccountRecord } from '@/core/accounts';
import { KovClipboard, KovShare } from '@/core/files';
import { customerSecrets, json, KovAsyncStorage, persisted } from '@/core/storage';
import { KovUser } from '@/core/user';
import { defineMark } from '@/journeys/task/mark';
import { startSandbox } from '@/sandbox';
import { forgetAtLoginEnd } from './forget';
import { removeAccount } from './removeAccount';

const { phone, logIn } = startSandbox();
const CARD = '4000111122224821';
const seen = defineMark('DDA', 'TUTORIAL', 'true');
const banks = persisted('BANKS', json<string[]>([]), 'customer');
const choices = new KovAsyncStorage('BILLET');

/** Phones keep a copy of what they share. */
const shared = new Set<string>();
// The set takes the place of the phone's copies: sharing adds a file's name, forgetShared empties
// it, and its size tells whether a trace is left.
Object.assign(phone.KovRNFiles, {
  shareFile: async ({ fileName }: { fileName: string }) => void shared.add(fileName),
  forgetShared: async () => shared.clear(),
});

// Registers the handler for the end of a login once for the whole file; the "logout" rows depend
// on it.
beforeAll(forgetAtLoginEnd);

test.each<[string, 'logout' | 'removal', () => unknown, () => unknown]>([
  ["a card's number in the clipboard", 'logout', () => KovClipboard.setCardNumber(CARD), KovClipboard.getString],
  ['a shared receipt', 'logout', () => KovShare._shareBase64('AAEC', 'Pix.png', 'image/png'), () => shared.size],
  ['what the customer has seen', 'removal', seen.set, seen.isSet],
  ['the chosen banks', 'removal', () => banks.set(['Serra Azul']), async () => (await banks.get()).length],
  ['a choice for the account', 'removal', () => choices.put('1234-45678', true), () => choices.get('1234-45678')],
  ["the day of the account's pilots", 'removal', () => choices.put('12345_456789_1', 'x'), () => choices.get('12345_456789_1')],
  ['a secret', 'removal', () => customerSecrets().put('token', 'a1'), () => customerSecrets().get('token')],
  ['the Kov Code', 'removal', () => enabling('kovcode:v3:1').send('11223344', { token: 'a1' }), isKovCodeEnabled],
])('%s is forgotten at the %s', async (_, end, leave, find) => {
  await logIn('marina');
  await leave();
  // Without this check, a row that never left its trace would pass.
  expect(await find()).toBeTruthy();
  LogoutService.logout();
  await logIn('marina');
  // Works in both directions: a "removal" row must still find its trace after a mere logout, and a
  // "logout" row must not.
  expect(Boolean(await find())).toBe(end === 'removal');
  await removeAccount(KovUser.account as AccountRecord);
  await logIn('marina');
  expect(await find()).toBeFalsy();
});

test('what the customer has copied after the number of a card stays in the clipboard', async () => {
  await logIn('marina');
  KovClipboard.setCardNumber(CARD);
  // This replaces the card's number, so a forgetCardNumber that emptied the clipboard regardless
  // of its content would fail here.
  KovClipboard.setString('bento@exemplo.com.br');
  await KovClipboard.forgetCardNumber();
  expect(await KovClipboard.getString()).toBe('bento@exemplo.com.br');
});
