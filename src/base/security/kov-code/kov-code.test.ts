/*
 * Checks that enabling the Kov Code for one customer ends it for another on the same phone.
 */
import { expect, test } from 'vitest';
import { startSandbox } from '@/sandbox';
import { enabling, isKovCodeEnabled } from './kov-code';

/**
 * Runs both steps in their required order, since `send` needs the token from `prepare`.
 */
async function enable(qrcode: string, password: string) {
  const { prepare, send } = enabling(qrcode);
  await send(password, await prepare());
}

test('a phone authorises for the customer who enabled this last', async () => {
  const { logIn } = startSandbox();
  await logIn('marina');
  expect(await isKovCodeEnabled()).toBe(false);
  await enable('kovcode:v3:1', '11223344');
  expect(await isKovCodeEnabled()).toBe(true);

  await logIn('lia');
  expect(await isKovCodeEnabled()).toBe(false);
  await enable('kovcode:v3:2', '11223344');
  // Lia's id has overwritten Marina's in the store.
  await logIn('marina');
  expect(await isKovCodeEnabled()).toBe(false);
});
