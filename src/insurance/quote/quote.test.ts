/*
 * Tests the quote's rules for simulations, beneficiaries, payment, card numbers and answers,
 * mostly by calling plain functions with small made-up data. Two tests need more: the simulation
 * runs as a rendered hook whose requests are settled by hand, and the one about the account in use
 * first logs a customer in to the sandbox. `alertError` is mocked throughout, so that alerts can
 * be counted.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { alertError } from '@/journeys/task/run';
import { startSandbox } from '@/sandbox';
import { sharesProblem, withBeneficiary, withoutBeneficiary } from './beneficiaries/beneficiaries';
import { useSimulation } from './offers/useSimulation';
import { cardNumberProblem } from './payment/OtherCardFields';
import {
  accountInUse,
  type InstalmentPlan,
  isInUse,
  maskCreditCard,
  ownAccount,
  type PaymentOptions,
  premiumSources,
  resolvePlan,
  resolveSource,
} from './payment/payment';
import { type QuoteQuestion, readNumbers, withInitials } from './questions/questions';

// Vitest moves this call above the imports, so the modules that they load get the mock as well.
vi.mock('@/journeys/task/run', () => ({ alertError: vi.fn() }));

test('the latest simulation counts, and if one fails the previous choice is restored', async () => {
  // Holds each request's two ways to settle under its choice, so that the test decides in which
  // order the answers arrive.
  const calls = new Map<string, { resolve(price: number): void; reject(error: Error): void }>();
  const { result } = renderHook(() =>
    useSimulation<string, number>('a', (choice) => new Promise((resolve, reject) => calls.set(choice, { resolve, reject }))),
  );
  // The second value is false as long as the data doesn't belong to the current choice, and the
  // price once it does.
  const shown = () => [result.current.choice, result.current.isCurrent && result.current.query.data];
  await act(async () => calls.get('a')?.resolve(1));

  // Both requests are open at the same time. The answer to 'c' arrives first, so the late 2 for
  // 'b' must not replace its 3.
  act(() => result.current.change('b'));
  act(() => result.current.change('c'));
  expect(shown()).toEqual(['c', false]);
  await act(async () => calls.get('c')?.resolve(3));
  await act(async () => calls.get('b')?.resolve(2));
  expect(shown()).toEqual(['c', 3]);

  // The failed 'd' gives way to 'c' and its price of 3. Counting one alert also shows that the
  // overtaken 'b' caused none.
  act(() => result.current.change('d'));
  await act(async () => calls.get('d')?.reject(new Error('Fora do ar')));
  expect(shown()).toEqual(['c', 3]);
  expect(alertError).toHaveBeenCalledOnce();

  act(() => result.current.change('e'));
  // `void` keeps what `hold` returns away from `act`, which would treat a promise as asynchronous
  // work. The answer for 'e' that follows must not pass for a price of the held choice.
  act(() => void result.current.hold('beyond the limits'));
  await act(async () => calls.get('e')?.resolve(5));
  expect(shown()).toEqual(['beyond the limits', false]);
});

const named = (...shares: number[]) =>
  shares.map((value, place) => ({ key: place + 1, label: `Nome ${place + 1}`, cpf: '', value, kinship: '', kinshipId: '' }));

// An empty list is fine. Otherwise the shares must make exactly 100: 33.34 + 33.33 + 33.33 does,
// three times 33.33 is 99.99. The last case adds up too, but fails because of the share of 0.
test.each([
  [[], true],
  [[33.34, 33.33, 33.33], true],
  [[33.33, 33.33, 33.33], false],
  [[100, 50], false],
  [[100, 0], false],
])('the shares %j are valid: %s', (shares, isRight) => expect(!sharesProblem({ beneficiaries: named(...shares) })).toBe(isRight));

test('an edited beneficiary is replaced, the others are renumbered, and the only one left gets everything', () => {
  const list = named(50, 30, 20);
  expect(withBeneficiary(list, { ...list[1], label: 'Outro' }).map(({ label }) => label)).toEqual(['Nome 1', 'Outro', 'Nome 3']);
  // The third person moves up to key 2 and keeps the 20, so removing someone doesn't spread the
  // free 30 over the others. With one person left, as in the next line, 30 becomes 100.
  expect(withoutBeneficiary(list, 2)[1]).toMatchObject({ key: 2, label: 'Nome 3', value: 20 });
  expect(withoutBeneficiary(named(70, 30), 1)).toMatchObject([{ key: 1, value: 100 }]);
});

test("a payment method without a card or account can't be used, and only a card also has an account", () => {
  const account = { label: 'Conta', item: {} };
  const options: PaymentOptions = {
    methods: [
      { code: 14, name: '', kind: 'savings', sources: [] },
      { code: 1, name: '', kind: 'account', sources: [account] },
      { code: 2, name: '', kind: 'card', sources: [{ label: 'Cartão', item: {} }] },
    ],
    plans: () => [{ id: 'P', label: '12x', payments: [], item: {} }],
    offersFallback: true,
  };
  // The savings method has no sources, and the account named here belongs to another method, so it
  // must not step in.
  expect(resolveSource(options, { method: 'savings 14', source: 'Conta' }).source).toBeUndefined();
  // Without a chosen method the account is taken, although savings stands first in the list. As
  // the account already pays, there is no fallback beside it.
  expect(resolveSource(options, { hasFallback: true })).toMatchObject({ source: account, fallback: undefined });
  // 'Conta' isn't among the card's sources, so the card itself pays, and the account serves as the
  // fallback.
  expect(resolveSource(options, { method: 'card 2', source: 'Conta', hasFallback: true })).toMatchObject({
    source: { label: 'Cartão' },
    fallback: account,
  });
});

test('the number of a card may also be one', () => expect(maskCreditCard(5502091234564821)).toBe('5502 **** **** 4821'));

test("the account in use comes first, and a payment from another one isn't compared with its balance", async () => {
  await startSandbox().logIn('marina');
  // Must follow the login, because the account is read from the current user.
  const [account] = accountInUse();
  // The other account is passed in first and still has to come out last. The entry from
  // `ownAccount` has no `item`, which `isInUse` takes as the account in use.
  const sources = [...ownAccount(), ...premiumSources([{ ...account, mtNrCc: 12345 }, account])];
  expect(sources.map(isInUse)).toEqual([true, true, false]);
});

test('another list of plans, in any order, keeps the number of instalments, or the closest one', () => {
  // The length of `payments` is the number of instalments.
  const plan = (count: number, id = `${count}`) => ({ id, label: id, payments: Array(count).fill(100), item: {} });
  const offered = [plan(12), plan(3, 'with a first payment'), plan(3), plan(1)];
  // With nothing chosen, `firstPlan` decides, here for the second offer. A known id wins next, so
  // '3' is found behind another plan of three. An unknown id falls back to the first offer with
  // the same count, and 18 instalments to the nearest count, 12.
  const resolved = (chosen?: InstalmentPlan) => resolvePlan({ firstPlan: (all) => all[1] }, offered, chosen)?.id;
  expect([undefined, plan(1), plan(3), plan(3, 'of another day'), plan(18)].map(resolved)).toEqual([
    'with a first payment',
    '1',
    '3',
    'with a first payment',
    '12',
  ]);
});

test('a card of another bank needs a valid number', () => {
  // The last number differs from the first just in its final digit, which breaks the checksum. The
  // second one shows that 15 digits can be valid too.
  const numbers = ['5555 5555 5555 4444', '3782 822463 10005', '4999 9999 9999 9996', '5555 5555 5555 4445'];
  expect(numbers.map((number) => !cardNumberProblem(number))).toEqual([true, true, true, false]);
});

test.each([
  ['4, 11', '4, 11'],
  ['4;11', '4,11'],
  ['4 e 11 anos', '4, 11 '],
  ['4e11', '4,11'],
])('in a text with several numbers, "%s" becomes "%s"', (typed, numbers) => expect(readNumbers(typed)).toBe(numbers));

test('answers that customers can’t see are left out, whether from an earlier visit or from an earlier insurance', () => {
  const options = ['a', 'b'].map((id) => ({ id, label: id }));
  const more: QuoteQuestion = { id: 'more', title: '', kind: 'choices', options };
  const questions: QuoteQuestion[] = [
    { id: 'use', title: '', kind: 'choice', options, initial: ['b'] },
    { id: 'roof', title: '', kind: 'choice', options: [...options, { id: 'c', label: 'c', followUps: [more] }] },
    { id: 'name', title: '', kind: 'text', options: [] },
    { id: 'bonus', title: '', kind: 'list', options, initial: ['12'] },
  ];
  // 'gone' is no option of any question, and `more` hangs on option 'c', which isn't chosen here.
  const answers = { use: ['gone'], roof: ['gone'], more: ['gone', 'a'], name: ['Ana'], other: ['x'] };
  // `roof` has no initial answer, so it must become undefined explicitly, or the spread would keep
  // 'gone'. `more` is cleaned even while it isn't asked, `name` has no options to compare with,
  // and the 12 of `bonus` isn't offered and adds nothing.
  expect(withInitials(questions, answers)).toEqual({ ...answers, use: ['b'], roof: undefined, more: ['a'] });
  expect(withInitials(questions)).toEqual({ use: ['b'] });
});
