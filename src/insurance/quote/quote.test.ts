import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { alertError } from '@/journeys/task/run';
import { sharesProblem, withBeneficiary, withoutBeneficiary } from './beneficiaries/beneficiaries';
import { useSimulation } from './offers/useSimulation';
import { type PaymentOptions, resolvePayment } from './payment/payment';

vi.mock('@/journeys/task/run', () => ({ alertError: vi.fn() }));

test('the newest simulation wins, and one that fails gives the former choice back', async () => {
  const calls = new Map<string, { resolve(price: number): void; reject(error: Error): void }>();
  const { result } = renderHook(() =>
    useSimulation<string, number>('a', (choice) => new Promise((resolve, reject) => calls.set(choice, { resolve, reject }))),
  );
  const shown = () => [result.current.choice, result.current.isCurrent && result.current.query.data];
  await act(async () => calls.get('a')?.resolve(1));

  act(() => result.current.change('b'));
  act(() => result.current.change('c'));
  expect(shown()).toEqual(['c', false]);
  await act(async () => calls.get('c')?.resolve(3));
  await act(async () => calls.get('b')?.resolve(2));
  expect(shown()).toEqual(['c', 3]);

  act(() => result.current.change('d'));
  await act(async () => calls.get('d')?.reject(new Error('Fora do ar')));
  expect(shown()).toEqual(['c', 3]);
  expect(alertError).toHaveBeenCalledOnce();

  act(() => result.current.change('e'));
  act(() => void result.current.hold('beyond the limits'));
  await act(async () => calls.get('e')?.resolve(5));
  expect(shown()).toEqual(['beyond the limits', false]);
});

const named = (...shares: number[]) =>
  shares.map((value, place) => ({ key: place + 1, label: `Nome ${place + 1}`, cpf: '', value, kinship: '', kinshipId: '' }));

test.each([
  [[], true],
  [[33.34, 33.33, 33.33], true],
  [[33.33, 33.33, 33.33], false],
  [[100, 50], false],
  [[100, 0], false],
])('the shares %j may be sent: %s', (shares, isRight) =>
  expect(!sharesProblem({ beneficiaries: named(...shares) })).toBe(isRight),
);

test('an edited beneficiary is replaced, the keys close up, and the last one gets all', () => {
  const list = named(50, 30, 20);
  expect(withBeneficiary(list, { ...list[1], label: 'Outro' }).map(({ label }) => label)).toEqual(['Nome 1', 'Outro', 'Nome 3']);
  expect(withoutBeneficiary(list, 2)[1]).toMatchObject({ key: 2, label: 'Nome 3', value: 20 });
  expect(withoutBeneficiary(named(70, 30), 1)).toMatchObject([{ key: 1, value: 100 }]);
});

test('a method with nothing to pay with never pays, and only a card has an account behind it', () => {
  const account = { label: 'Conta', item: {} };
  const options: PaymentOptions = {
    methods: [
      { code: 14, name: '', kind: 'savings', sources: [] },
      { code: 1, name: '', kind: 'account', sources: [account] },
      { code: 2, name: '', kind: 'card', sources: [{ label: 'Cartão', item: {} }] },
    ],
    plans: () => [{ id: 'P', label: '12x', item: {} }],
    offersFallback: true,
  };
  expect(resolvePayment(options, { code: 14, source: 'Conta' }).payment).toBeUndefined();
  expect(resolvePayment(options, { hasFallback: true }).payment).toMatchObject({ source: account, fallback: undefined });
  expect(resolvePayment(options, { code: 2, source: 'Conta', hasFallback: true }).payment).toMatchObject({
    source: { label: 'Cartão' },
    fallback: account,
  });
});
