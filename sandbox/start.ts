import { installShell } from '@/core/shell';
import type { Answer } from './bank/answer';
import { type Bank, createBank } from './bank/bank';
import { hostHeader } from './hosts';
import { agreeableHolder } from './phone/holder';
import { createPhone } from './phone/phone';

/** Gives a test a phone and a bank of its own, without a network. Its `answers` go before the features'. */
export function startSandbox({ answers = [], platform }: { answers?: Answer[]; platform?: 'android' | 'ios' } = {}) {
  let all: Promise<Answer[]> | undefined;
  const everyAnswer = () => {
    all ??= import('./answers').then(async ({ featureAnswers }) => [...answers, ...(await featureAnswers())]);
    return all;
  };
  const bank = createBank(everyAnswer);
  const phone = createPhone({ platform, holder: agreeableHolder, fetch: directLine(bank) });
  installShell(phone);
  return { bank, phone };
}

/** A fetch that ends in the bank, keeps its cookie, and fails as a real one does when the line drops. */
function directLine(bank: Bank): typeof fetch {
  let cookie = '';
  return async (address, message) => {
    const url = new URL(String(address));
    const sent = [...new Headers(message?.headers)].map(([name, value]) => [name.toLowerCase(), value]);
    const headers = { ...Object.fromEntries(sent), cookie, host: hostHeader(url.host) };
    const letter = { method: message?.method ?? 'GET', url: url.href, headers, text: String(message?.body ?? '') };
    const givenUp = new Promise<never>((_, reject) => {
      message?.signal?.addEventListener('abort', () => reject(message.signal?.reason));
    });
    const answered = bank.handle(letter).catch(() => {
      throw new TypeError('Failed to fetch');
    });
    const reply = await Promise.race([answered, givenUp]);
    cookie = reply.headers['Set-Cookie']?.split(';')[0] ?? cookie;
    return new Response(reply.text, reply);
  };
}
