import { onlineManager } from '@tanstack/react-query';
import { act, cleanup, render, screen, waitFor } from '@testing-library/react';
import { Component, type ReactNode, useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KovError } from '@/core/errors';
import { gateway, KovRequest } from '@/core/request';
import { installShell } from '@/core/shell';
import { KovUser } from '@/core/user';
import {
  changeAnswer,
  coverScreen,
  fetchAnswer,
  hideOldAnswers,
  knownAnswer,
  lasting,
  onlyCurrent,
  optional,
  prefetchAnswer,
  type Question,
  renewSoon,
  SightContext,
  useAnswer,
  useAskedOnce,
} from '.';
import { laterOn } from './testing';

const customer = (mci: string) => ({ idClient: mci, mci, accounts: [] });

let money = 10;
const balance = vi.fn(async () => ({ money }));
const balanceOf = vi.fn(async ({ account }: { account: string }) => `${account} ${money}`);
const slowly = async (input: { account: string }) => {
  await new Promise((pass) => setTimeout(pass, 20));
  return balanceOf(input);
};
const countries = lasting(vi.fn(async () => [`Brasil ${money}`]));

const operations = gateway('teste');
const pay = operations.post('paga', { changes: true });
const adjust = operations.post('ajusta', { changes: 'draft' });
const look = operations.post('olha');

// What changes something is no question: the screen would pay whenever it is drawn.
// @ts-expect-error
const _paying: Question<void, unknown> = pay;
// @ts-expect-error
const _payingToo: Question<void, unknown> = () => pay();

const drawn = vi.fn();
function Balance({ name = 'balance' }) {
  const { data, error } = useAnswer(balance);
  useEffect(() => drawn(data), [data]);
  return <p>{`${name} ${data ? data.money : error ? error.message : 'loading'}`}</p>;
}

const Account = ({ account }: { account: string | null }) => <p>{useAnswer(balanceOf, account ? { account } : null).data}</p>;

function Countries() {
  return <p>{useAnswer(countries).data}</p>;
}

const simulate = vi.fn(async (amount: number) => `simulated ${amount}`);
const Simulation = ({ amount }: { amount: number }) => (
  <p>{useAskedOnce(() => simulate(amount), { of: amount }).data ?? 'loading'}</p>
);

const Offers = () => <p>{useAskedOnce(balance).data?.money}</p>;

function Price() {
  const { data, error } = onlyCurrent(useAnswer(balance));
  return <p>{data ? `price ${data.money}` : error ? `no price: ${error.message}` : 'loading'}</p>;
}

/** Passes another function on each drawing. */
const Forgetful = () => <p>{useAnswer(async () => balance()).data?.money}</p>;

const loadParts = async () => ({ account: await balanceOf({ account: 'A' }), known: await optional(balance()) });
const Parts = () => <p>{useAnswer(loadParts).data?.known?.money ?? 'no money'}</p>;

class Net extends Component<{ children: ReactNode }, { error?: Error }> {
  state: { error?: Error } = {};
  static getDerivedStateFromError = (error: Error) => ({ error });
  render = () => this.state.error?.message ?? this.props.children;
}

const Payment = () => <p>{useAnswer(balance, undefined, { every: (known) => known?.money !== 20 && 20 }).data?.money}</p>;

/** Like `Loaded`, which draws its children by itself. */
function Late({ children }: { children(account: string): ReactNode }) {
  const { data } = useAnswer(slowly, { account: 'A' });
  return data ? children(data) : null;
}
function Both() {
  const first = useAnswer(balance);
  return <Late>{(account) => <p>{`${first.data?.money} ${account}`}</p>}</Late>;
}

/** `isSeen` returns false while another screen covers it. */
const Screen = ({ isSeen = () => true, children }: { isSeen?(): boolean; children: ReactNode }) => (
  <SightContext value={isSeen}>{children}</SightContext>
);

const aMoment = () => act(() => new Promise((pass) => setTimeout(pass, 30)));

beforeEach(() => {
  installShell({
    fetch: async () => Response.json({}),
    KovRNRequestInterceptor: { isReady: async () => true },
    KovRNAnalyticsCentral: { sendPiwikEvent: () => {} },
  });
  KovUser.update(customer('1'));
  money = 10;
  vi.clearAllMocks();
});
afterEach(() => {
  vi.useRealTimers();
  cleanup();
  vi.restoreAllMocks();
  onlineManager.setOnline(true);
  KovUser.clear();
});

test("a failed request isn't repeated and is shown as an error, even without a connection", async () => {
  onlineManager.setOnline(false);
  balance.mockRejectedValueOnce(new Error('Sem conexão'));
  render(<Balance />);
  await screen.findByText('balance Sem conexão');
  expect(balance).toHaveBeenCalledOnce();
});

test('each input has its own answer, which is requested only once if several need it at the same time', async () => {
  await prefetchAnswer(balanceOf, { account: 'A' });
  const { rerender } = render(<Account account={null} />);
  await aMoment();
  expect(balanceOf).toHaveBeenCalledOnce();
  rerender(<Account account="A" />);
  expect(screen.getByText('A 10')).toBeTruthy();
  rerender(<Account account="B" />);
  await screen.findByText('B 10');
  expect(await fetchAnswer(balanceOf, { account: 'B' })).toBe('B 10');
  expect(balanceOf.mock.calls).toEqual([[{ account: 'A' }], [{ account: 'B' }]]);
});

test('a screen reloads when the customer returns to it, and not while it is hidden', async () => {
  let front = 'home';
  render(
    <>
      <Screen isSeen={() => front === 'home'}>
        <Balance />
        <Countries />
      </Screen>
      <Screen isSeen={() => front === 'detail'}>
        <p>detail</p>
      </Screen>
    </>,
  );
  await screen.findByText('balance 10');
  renewSoon();
  await aMoment();
  expect(balance).toHaveBeenCalledTimes(1);

  money = 20;
  laterOn();
  front = 'detail';
  renewSoon();
  await aMoment();
  expect(balance).toHaveBeenCalledTimes(1);
  front = 'home';
  renewSoon();
  await screen.findByText('balance 20');
  expect(screen.getByText('Brasil 10')).toBeTruthy();
  expect(balance).toHaveBeenCalledTimes(2);
});

test('after an operation that changes something the screen reloads, and is only drawn again if the data is different', async () => {
  render(<Balance />);
  await screen.findByText('balance 10');
  drawn.mockClear();
  await look();
  await aMoment();
  expect(balance).toHaveBeenCalledTimes(1);

  await pay();
  await waitFor(() => expect(balance).toHaveBeenCalledTimes(2));
  await aMoment();
  expect(drawn).not.toHaveBeenCalled();

  // Nothing is reloaded below a loader.
  const uncover = coverScreen();
  money = 30;
  await pay();
  await aMoment();
  expect(balance).toHaveBeenCalledTimes(2);
  uncover();
  await screen.findByText('balance 30');
});

test('a loader that was there at the logout keeps nothing from being reloaded in the next login', async () => {
  coverScreen();
  KovUser.clear();
  KovUser.update(customer('2'));
  render(<Balance />);
  await screen.findByText('balance 10');
  money = 20;
  await pay();
  await screen.findByText('balance 20');
});

test('a screen that is opened after a change never shows older data', async () => {
  render(<Balance name="below" />);
  await screen.findByText('below 10');
  money = 20;
  const uncover = coverScreen();
  await pay();
  render(<Balance name="opened" />);
  expect(screen.getByText('opened loading')).toBeTruthy();
  expect(screen.getByText('below 10')).toBeTruthy();
  await screen.findByText('opened 20');
  uncover();
});

test('an answer is requested again if something has changed in the meantime, however often', async () => {
  let answer = (_: { money: number }) => {};
  const slowly = () => new Promise<{ money: number }>((resolve) => (answer = resolve));
  balance.mockImplementationOnce(slowly).mockImplementationOnce(slowly);
  render(<Balance />);
  await pay();
  await act(async () => answer({ money: 10 }));
  await pay();
  money = 20;
  await act(async () => answer({ money: 15 }));
  await screen.findByText('balance 20');
});

test('old data that could not be reloaded is requested again, until the bank can answer or refuses', async () => {
  render([<Balance key="balance" />, <Account key="account" account="A" />]);
  await screen.findByText('balance 10');
  await screen.findByText('A 10');
  vi.useFakeTimers();
  const outOfOrder = new KovError('Fora do ar', { code: '503' });
  balance.mockRejectedValueOnce(outOfOrder).mockRejectedValueOnce(outOfOrder);
  balanceOf.mockRejectedValueOnce(new KovError('Negado', { nothingDone: true }));
  await act(async () => {
    await pay();
    money = 20;
    await vi.advanceTimersByTimeAsync(14_000);
  });
  expect(screen.getByText('balance 10')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(100_000));
  expect(screen.getByText('balance 20')).toBeTruthy();
  expect([balance.mock.calls.length, balanceOf.mock.calls.length]).toEqual([4, 2]);
});

test('whatever is missing or old for lack of a connection comes within ten seconds once it is back, and nothing moves before', async () => {
  render(<Account account="A" />);
  await screen.findByText('A 10');
  vi.useFakeTimers();
  const noLine = new KovError('Sem conexão', { code: 'NETWORK_ERROR' });
  for (const question of [balance, balanceOf, simulate]) question.mockRejectedValue(noLine);
  await act(() => pay());
  render([<Balance key="balance" />, <Simulation key="simulation" amount={1} />]);
  await act(() => vi.advanceTimersByTimeAsync(200_000));
  expect(screen.getByText('balance Sem conexão')).toBeTruthy();
  expect(screen.getByText('A 10')).toBeTruthy();
  const seen = vi.fn();
  new MutationObserver(seen).observe(document.body, { subtree: true, childList: true, characterData: true });
  await act(() => vi.advanceTimersByTimeAsync(200_000));
  expect(seen).not.toHaveBeenCalled();

  money = 20;
  balance.mockRejectedValue(new KovError('Negado', { nothingDone: true }));
  balanceOf.mockImplementation(async ({ account }) => `${account} ${money}`);
  simulate.mockImplementation(async (amount) => `simulated ${amount}`);
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  for (const text of ['balance Negado', 'A 20', 'simulated 1']) expect(screen.getByText(text)).toBeTruthy();
  expect(simulate).toHaveBeenCalledTimes(2); // each could create a draft at the bank
  balance.mockImplementation(async () => ({ money }));
});

test('a part that is missing for lack of a connection comes within ten seconds once it is back, but nobody insists on a refused one', async () => {
  await prefetchAnswer(look);
  vi.useFakeTimers();
  balance.mockRejectedValue(new KovError('Negado'));
  render(<Parts />);
  await act(() => vi.advanceTimersByTimeAsync(200_000));
  expect(balance).toHaveBeenCalledTimes(1);
  cleanup();

  const setLine = (fetch: () => Promise<Response>) => installShell({ fetch });
  setLine(() => Promise.reject(new TypeError('Failed to fetch')));
  const noLine = new KovError('Sem conexão', { code: 'NETWORK_ERROR' });
  balance.mockRejectedValue(noLine);
  render(<Parts />);
  await act(() => vi.advanceTimersByTimeAsync(200_000));
  expect(balance).toHaveBeenCalledTimes(2);
  setLine(async () => Response.json({}));
  await act(() => vi.advanceTimersByTimeAsync(20_000)); // at first, only the other systems are back
  balance.mockImplementation(async () => ({ money }));
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText(money)).toBeTruthy();
  cleanup();

  // If one system stays away, the others aren't asked again and again.
  balance.mockClear().mockRejectedValue(noLine);
  render(<Parts />);
  await act(() => vi.advanceTimersByTimeAsync(200_000));
  expect(balance.mock.calls.length).toBeLessThan(20);
  balance.mockImplementation(async () => ({ money }));
});

test('after an order of which nobody knows the result, the screens below show nothing from before it', async () => {
  const [below, here] = [() => false, () => true];
  render([
    <Screen key="below" isSeen={below}>
      <Account account="A" />
    </Screen>,
    <Screen key="here" isSeen={here}>
      <Account account="B" />
    </Screen>,
  ]);
  for (const text of ['A 10', 'B 10']) await screen.findByText(text);
  act(hideOldAnswers);
  expect(screen.queryByText('A 10')).toBeNull();
  expect(screen.getByText('B 10')).toBeTruthy();
});

test('data stays on the screen during a reload, and also if that fails, unless it has to be current', async () => {
  render([<Balance key="balance" />, <Price key="price" />]);
  await screen.findByText('balance 10');
  await screen.findByText('price 10');
  balance.mockRejectedValueOnce(new Error('Sem conexão'));
  await pay();
  await waitFor(() => expect(balance).toHaveBeenCalledTimes(2));
  await screen.findByText('no price: Sem conexão');
  expect(screen.getByText('balance 10')).toBeTruthy();
});

test('an answer appears even if it is only read after another request', async () => {
  render(<Both />);
  await screen.findByText('10 A 10');
});

test('a component can change an answer immediately', async () => {
  render(<Balance />);
  await screen.findByText('balance 10');
  act(() => changeAnswer(balance, undefined, (known) => ({ money: known.money + 1 })));
  await screen.findByText('balance 11');
  expect(knownAnswer(balance)).toEqual({ money: 11 });
});

test('what the bank prepares for a single visit is never reloaded', async () => {
  const { rerender, unmount } = render(<Simulation amount={1} />);
  await screen.findByText('simulated 1');
  laterOn();
  await pay();
  await aMoment();
  expect(simulate).toHaveBeenCalledOnce();
  rerender(<Simulation amount={2} />);
  await screen.findByText('simulated 2');
  unmount();
  render(<Simulation amount={2} />);
  expect(screen.getByText('loading')).toBeTruthy();
  await screen.findByText('simulated 2');
  expect(simulate).toHaveBeenCalledTimes(3);
});

test('an operation that is passed on directly gets nothing that it would send to the bank', async () => {
  render(<Offers />);
  await screen.findByText('10');
  expect(balance.mock.calls).toEqual([[]]);
});

test('a change to a draft reloads the screen, and has simply failed if its answer gets lost', async () => {
  render(<Balance />);
  await screen.findByText('balance 10');
  installShell({ fetch: async () => Promise.reject(new Error('lost')) });
  const failures = await Promise.all([adjust(), pay()].map((sent) => sent.catch(({ wasChanging }) => wasChanging)));
  expect(failures).toEqual([undefined, true]);
  installShell({ fetch: async () => Promise.reject(new Error('lost')), KovRNConnection: { isOffline: async () => true } });
  expect(await pay().catch(({ wasChanging }) => wasChanging)).toBeUndefined(); // it never left the phone
  money = 20;
  await adjust().catch(() => {});
  await screen.findByText('balance 20');
});

test('an answer can be reloaded regularly while the screen is visible', async () => {
  let isSeen = true;
  balance.mockImplementation(async () => ({ money: money++ }));
  render(
    <Screen isSeen={() => isSeen}>
      <Payment />
    </Screen>,
  );
  await screen.findByText('11');
  isSeen = false;
  await aMoment();
  const asked = balance.mock.calls.length;
  await aMoment();
  expect(balance).toHaveBeenCalledTimes(asked);
  isSeen = true;
  money = 20;
  await screen.findByText('20');
  await aMoment();
  expect(money).toBe(21);
  balance.mockImplementation(async () => ({ money }));
});

test("a customer's data is removed before the next login, and whatever is still on the screen is requested again", async () => {
  const answers: ((answer: { money: number }) => void)[] = [];
  balance.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  render(<Balance />);
  answers[0]({ money: 10 });
  await screen.findByText('balance 10');
  await pay();
  await waitFor(() => expect(answers).toHaveLength(2));

  KovUser.update(customer('2'));
  expect(knownAnswer(balance)).toBeUndefined();
  await screen.findByText('balance loading');
  // Only now does the answer arrive that was requested for the first customer.
  answers[1]({ money: 20 });
  await waitFor(() => expect(answers).toHaveLength(3));
  answers[2]({ money: 30 });
  await screen.findByText('balance 30');

  KovUser.clear();
  await screen.findByText('balance loading');
  expect(answers).toHaveLength(3);
  balance.mockImplementation(async () => ({ money }));
});

test('after reloading, the old access through `response` still works', async () => {
  const count = vi.fn(() => 1);
  installShell({
    fetch: async () => Response.json({ balance: count() }),
    KovRNRequestInterceptor: { isReady: async () => true },
    KovRNAnalyticsCentral: { sendPiwikEvent: () => {} },
  });
  const ask = () => KovRequest.get('https://a/b');
  expect((await fetchAnswer(ask)).response.balance).toBe(1);
  count.mockReturnValue(2);
  await pay();
  expect((await fetchAnswer(ask)).response.balance).toBe(2);
});

test('a question that is defined while drawing is reported, instead of being asked forever', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  render(
    <Net>
      <Forgetful />
    </Net>,
  );
  await screen.findByText(/outside of the component/);
});
