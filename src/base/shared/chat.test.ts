import { expect, test } from 'vitest';
import { PILOT_APP_CONSTANTS } from '@/core/features';
import { chatTarget } from '@/engagement/chatTarget';
import { startSandbox } from '@/sandbox';

test.each([
  ['android', 'MIRVO_CHAT', 'ChatMirvoFaleCom'],
  ['ios', 'MIRVO_CHAT', 'Chat'],
  ['ios', 'MIRVO_CHAT_IOS', 'ChatMirvoFaleCom'],
] as const)('on %s the pilot %s opens %s', async (platform, pilot, screen) => {
  const { bank, logIn } = startSandbox({ platform });
  bank.customers.marina.pilots = [PILOT_APP_CONSTANTS[pilot]];
  await logIn('marina');
  expect(chatTarget().target).toBe(screen);
});
