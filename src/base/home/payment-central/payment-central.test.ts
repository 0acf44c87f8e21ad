/*
 * Checks when the payment centre's home requests published content, how it merges that with the
 * defaults, and how an item's target becomes a navigation record. The first test moves through
 * invented days against a fake publisher, whose text and request count it controls. The second
 * calls the conversion directly and needs no sandbox.
 */
import { expect, test } from 'vitest';
import type { Navigation } from '@/core/navigation';
import { findNews } from '@/core/publisher/operations';
import { answerAnyone, startSandbox } from '@/sandbox';
import { PaymentCentralHomeController, recordOfCentralItem } from './PaymentCentralHomeController';

test('the payment centre shows the latest published content, and only requests it again if there was none or after 72 days', async () => {
  const published = { text: '', asked: 0 };
  const give = () => {
    published.asked++;
    return published.text ? [{ textoNoticia: published.text }] : [];
  };
  startSandbox({ answers: [answerAnyone(findNews, give)] });
  const defaults = { balance: { a: 1 }, quickAccess: [1], automaticDebit: {}, installment: [], payment: {} } as never;
  // The time is passed in as seconds. Each call makes a new controller, so content that survives
  // from one call to the next can't be held in the instance.
  const ask = (day: number) => new PaymentCentralHomeController({} as Navigation).requestHomeData(defaults, day * 86_400);

  expect(await ask(100)).toEqual(defaults);
  published.text = `{"balance":{"b":"Joana d'Arc"},"quickAccess":[2]}`;
  // `balance` is merged key by key, while the list in `quickAccess` is replaced as a whole.
  const home = { balance: { a: 1, b: "Joana d'Arc" }, quickAccess: [2], automaticDebit: {}, installment: [], payment: {} };
  expect(await ask(101)).toEqual(home);
  published.text = '';
  expect(await ask(170)).toEqual(home);
  expect(published.asked).toBe(2);
  // Day 174 is 73 days after the answer of day 101, so the publisher is asked a third time. Its
  // empty answer leaves the old content in place but still restarts the wait, because day 175 adds
  // no request.
  expect(await ask(174)).toEqual(home);
  expect(await ask(175)).toEqual(home);
  expect(published.asked).toBe(3);
});

test('an item can name another bundle, or also a screen in it', () => {
  const records = [{ target: 'investments' }, { target: 'HomeTV', targetBundle: 'investments' }].map((item) =>
    recordOfCentralItem({ type: '3', ...item }),
  );
  expect(records).toEqual([
    { type: 1, targetBundle: 'investments' },
    { type: 1, target: 'HomeTV', targetBundle: 'investments' },
  ]);
});
