/*
 * Exercises the one shared KovUser together with the scoped stores, the change observers, the
 * activity events, the kept secrets and the day watcher. All tests work on the same module state,
 * so the customer is cleared before each test, and a test removes the observers and listeners that
 * it adds. The two tests about time run on fake timers, and the real ones come back after each
 * test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { AccountRecord, ClientRecord } from '@/core/accounts';
import { addActivityListener } from '@/core/ports';
import { scopedStore } from '@/core/state';
import { addUpdateCurrentClientObserver, KovSessionController, KovUser, keepSecret, onNewDay, takeSecret } from '.';

/**
 * The three account parts are empty objects, so reading a branch from them gives undefined instead
 * of throwing.
 */
const accountOf = (idAccount: string, rest: Partial<AccountRecord> = {}) =>
  ({ idAccount, accountPF: {}, accountPJ: {}, accountNC: {}, ...rest }) as AccountRecord;
const clientOf = (mci: number, rest: Partial<ClientRecord> = {}) =>
  ({ idClient: `client ${mci}`, mci, accounts: [], ...rest }) as ClientRecord;

const ana = clientOf(1);
const rui = clientOf(2);

beforeEach(() => KovUser.clear());
afterEach(() => vi.useRealTimers());

describe('the logged-in customer', () => {
  it('changes completely before anyone is told about the next customer', () => {
    const drafts = scopedStore('session', () => ({ amount: 0 }));
    const contacts = scopedStore('customer', () => ({ names: [] as string[] }));
    const theme = scopedStore('device', () => ({ dark: false }));
    const heard: unknown[] = [];
    // The values are read inside the callback, at the moment of the announcement. A store that was
    // emptied only after the observers ran would show up here with 5 or 'Bia'.
    const remove = addUpdateCurrentClientObserver('test', (client) =>
      heard.push([
        client?.mci,
        drafts.getState().amount,
        contacts.getState().names,
        KovUser.statusAuthorizationFinancialTransactions,
      ]),
    );
    const fill = () => {
      drafts.setState({ amount: 5 });
      contacts.setState({ names: ['Bia'] });
      theme.setState({ dark: true });
      KovUser.statusAuthorizationFinancialTransactions = 'AUTORIZADO';
    };

    KovUser.update(ana, accountOf('a1'));
    fill();
    KovUser.update(rui); // the second customer logs in without a logout in between
    // An absent account normally keeps the held one, but a1 belongs to Ana and must not pass to
    // Rui.
    expect(KovUser.account).toBeUndefined();
    // Filled again, so that the logout also has something to empty.
    fill();
    KovUser.clear();
    remove();

    // One row each for the login, the change to Rui and the logout. The clearing before the test
    // leaves no row, because the observer wasn't registered yet.
    expect(heard).toEqual([
      [1, 0, [], 'SEM_CONSULTA'],
      [2, 0, [], 'SEM_CONSULTA'],
      [undefined, 0, [], 'SEM_CONSULTA'],
    ]);
    expect(theme.getState().dark).toBe(true);
  });

  it('distinguishes a changed account or company from an updated record', () => {
    const changed = vi.fn();
    const remove = addUpdateCurrentClientObserver('test', changed);
    KovUser.update(ana, accountOf('a1'));
    KovUser.serverDate = '2026-01-05-10.00.00.000';
    // New objects with the same mci and idAccount are only an update, so the observer stays at one
    // call and the server date is kept.
    KovUser.update({ ...ana, nickname: 'Ana' }, accountOf('a1', { nickname: 'Ana' }));
    expect(changed).toHaveBeenCalledTimes(1);

    KovUser.update(null, accountOf('a2'));
    expect(changed).toHaveBeenCalledTimes(2);
    // The account a2 is given without an mci, so the expected 1 has to come from the held
    // customer.
    expect(KovUser).toMatchObject({ mci: '1', serverDate: '2026-01-05-10.00.00.000', account: { idAccount: 'a2', mci: 1 } });

    // The same mci with a company number counts as another customer, which also resets the server
    // date.
    KovUser.update({ ...ana, mciPJ: 77 });
    expect(changed).toHaveBeenCalledTimes(3);
    expect(KovUser.serverDate).toBeNull();
    expect(KovUser.isPJ()).toBe(true);
    remove();
  });

  it('returns the data of the current account', () => {
    expect([KovUser.mci, KovUser.agencia, KovUser.pilot, KovUser.isUserLoggedIn()]).toEqual(['', '', [], false]);
    // Pilots come as plain names or as records, whose name is in nomeAplicativo.
    const pilotList = ['PIX_SAQUE', { desc: 'Chat', nomeAplicativo: 'MIRVO_CHAT', textoUrlPadrao: 'Chat' }];
    KovUser.update(ana, accountOf('a1', { accountType: '17', accountPF: { branch: 1234, branch_digit: 'X' }, pilotList }));
    expect([KovUser.agencia, KovUser.pilot]).toEqual(['1234-X', ['PIX_SAQUE', 'MIRVO_CHAT']]);
    expect([KovUser.isBrotal(), KovUser.isContaPoupanca(), KovUser.isNaoCorrentista()]).toEqual([true, false, false]);

    KovUser.update(clientOf(1, { mciPJ: 77 }), accountOf('company'));
    // The company's account has no branch here, so the individual account supplies it. Without a
    // check digit there is no hyphen either.
    KovUser.currentAccountPFFromPJ = { branch: 4321 };
    expect(KovUser.agencia).toBe('4321');
  });

  it('reports logins and logouts to listeners', () => {
    const seen: string[] = [];
    const remove = addActivityListener(({ kind }) => seen.push(kind));
    const stop = KovSessionController.addSubscription(KovSessionController.registerUserActivity);
    KovUser.update(ana);
    KovUser.update(rui);
    KovUser.clear();
    KovUser.clear();
    remove();
    stop();
    // Changing from Ana to Rui gives a logout and then a login. The second clear adds nothing,
    // since nobody is logged in any more.
    expect(seen).toEqual(['login', 'logout', 'login', 'logout']);
    expect(KovSessionController.lastActivity).toBeInstanceOf(Date);
  });
});

describe('secrets', () => {
  it('can be read once, survive the login they were typed for, and are removed at the logout or after five minutes', () => {
    vi.useFakeTimers();
    const [taken, left, late] = [keepSecret('1'), keepSecret('2'), keepSecret('3')];
    expect([takeSecret(taken), takeSecret(taken)]).toEqual(['1', undefined]);
    // A password is typed before the login that it serves, so logging in must not delete it.
    KovUser.update(ana);
    expect(takeSecret(left)).toBe('2');
    vi.advanceTimersByTime(5 * 60_000);
    expect(takeSecret(late)).toBeUndefined();

    // No time passes after this, so only the logout can have removed the value.
    const forgotten = keepSecret('4');
    KovUser.clear();
    expect(takeSecret(forgotten)).toBeUndefined();
  });
});

it('notices each new day once while the app stays open', () => {
  vi.useFakeTimers({ now: new Date(2026, 11, 31, 23, 58) });
  const renew = vi.fn();
  const stop = onNewDay(renew);
  // From 23:58, one minute leads to 23:59 and no call, five more to 00:04 and the first call. Each
  // further day adds one call, although the timer checks every minute.
  const calls = [1, 5, 24 * 60, 24 * 60].map((minutes) => {
    vi.advanceTimersByTime(minutes * 60_000);
    return renew.mock.calls.length;
  });
  expect(calls).toEqual([0, 1, 2, 3]);
  stop();
  vi.advanceTimersByTime(2 * 24 * 60 * 60_000);
  expect(renew).toHaveBeenCalledTimes(3);
});
