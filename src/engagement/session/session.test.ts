import { expect, test } from 'vitest';
import { listen, startSandbox } from '@/sandbox';
import { connectEngine, until, untilConnected } from '../testing';
import { message } from './wire';

const ask = message<{ text: string }>('echo', 'ask');
const tell = message<{ text: string }>('echo', 'tell');
const echo = listen(ask, ({ payload, reply }) => reply(tell, payload));

test('a line that is lost comes back by itself, with what the service said meanwhile', async () => {
  const { bank, logIn } = startSandbox({ listeners: [echo] });
  const marina = await logIn('marina');
  const session = await connectEngine();
  const told: string[] = [];
  session.on(tell, ({ text }) => told.push(text));
  expect(await session.pullTo(ask, { text: 'olá' })).toBe(true);
  await until(() => expect(told).toEqual(['olá']));

  const mend = bank.broker.misbehave('away');
  expect(await session.pullTo(ask, { text: 'cut off' })).toBe(false);
  await untilConnected(session, false);
  bank.broker.tell(marina, tell, { text: 'meanwhile' });
  mend();
  await until(() => expect(told).toEqual(['olá', 'meanwhile']));
});
