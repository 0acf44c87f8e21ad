/*
 * Checks that each platform follows only its own pilot: on iOS, MIRVO_CHAT alone still leads to
 * the Chat screen.
 */
import { expect, test } from 'vitest';
import { chatTarget } from '@/engagement/chatTarget';
import { startSandbox } from '@/sandbox';

test.each([
  ['android', 'MIRVO_CHAT', 'ChatMirvoFaleCom'],
  ['ios', 'MIRVO_CHAT', 'Chat'],
  ['ios', 'MIRVO_CHAT_IOS', 'ChatMirvoFaleCom'],
] as const)('on %s the pilot %s opens %s', async (platform, pilot, screen) => {
  const { bank, logIn } = startSandbox({ platform });
  bank.customers.marina.pilots = [pilot];
  await logIn('marina');
  expect(chatTarget().target).toBe(screen);
});
