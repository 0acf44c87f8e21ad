/*
 * Checks which widgets an account gets and in which order, from the lists and locks up to the
 * stored arrangement and its hook. Most tests log a sandbox customer in, change the parameters or
 * the published list in storage, and read the result through `loadWidgets`, `fetchWidgetConfig` or
 * `useArrangement`. The hook keeps its answer, so tests that change something behind its back call
 * `bankChanged` before they look again. The last test follows the download of a published list on
 * its own.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';
import { type AccountRecord, KovAccountType } from '@/core/accounts';
import { findNews } from '@/core/publisher/operations';
import { bankChanged } from '@/core/query';
import { KovAsyncStorage, PreferencesPersistenceAS, QelParametersPersistenceAS as parameters } from '@/core/storage';
import { KovUser } from '@/core/user';
import { answerAnyone, startSandbox } from '@/sandbox';
import { arrangedBy, choicesFor } from './choices';
import { fetchWidgetConfig, loadOffered, loadWidgets, numbered } from './list';
import { getLockedWidgets } from './locked';
import { arrange, simplifyHome, useArrangement } from './useArrangement';
import { VersionedConfigLoader } from './VersionedConfigLoader';

const ids = (widgets: { identifier: string }[]) => widgets.map(({ identifier }) => identifier);
const asCustomer = (name: Parameters<ReturnType<typeof startSandbox>['logIn']>[0]) => startSandbox().logIn(name);
const account = () => KovUser.account as AccountRecord;

// Parameters act as feature flags here, so one test's locks or versions must not reach the next.
beforeEach(() => parameters.persistParameters({}));

describe('the widgets of an account', () => {
  test.each([
    [
      'marina',
      'an ordinary account, open to the shops',
      ['balance', 'finance', 'card', 'loans', 'insurance', 'benefits', 'facilities', 'shopping', 'banners'],
    ],
    ['bento', 'another one', ['balance', 'finance', 'card', 'loans', 'insurance', 'facilities', 'banners']],
    ['lia', 'a youth account', ['balance', 'finance', 'card', 'goals', 'banners']],
    ['aurora', 'a company', ['billSchedule', 'recentEvents', 'card', 'companySolutions', 'banners']],
    ['rafael', 'a customer without an account', ['card', 'loans', 'insurance']],
    ['helena', 'an account abroad', ['recentEvents']],
  ] as const)('%s has: %s', async (name, _, widgets) => {
    await asCustomer(name);
    expect(ids(await loadWidgets(account()))).toEqual(widgets);
  });

  test.each([
    [{}, ['loans', 'benefits', 'shopping']],
    [{ ENABLE_WD_OLD_ORDER: 'true' }, ['loans', 'shopping', 'benefits']],
  ])('are in the order given by the parameters %o', async (switches, order) => {
    // Only three widgets are compared, because their relative order is enough to tell the two
    // standard lists apart.
    await asCustomer('marina');
    await parameters.persistParameters(switches);
    expect(ids((await fetchWidgetConfig()).items).filter((id) => order.includes(id))).toEqual(order);
  });

  test('are in the order that the customer chose', async () => {
    await asCustomer('marina');
    // Reversed after numbering, so the array starts with finance (2) and ends with insurance (1).
    // The test passes only if `loadWidgets` sorts by `ordination`. `widgetsDefault: false` makes
    // it use these widgets instead of the bank's.
    const widgets = numbered([
      { identifier: 'insurance', desc: '' },
      { identifier: 'finance', desc: '' },
    ]).reverse();
    expect(ids(await loadWidgets({ ...account(), widgets, widgetsDefault: false }))).toEqual(['insurance', 'finance']);
  });

  test.each([
    [KovAccountType.SIMPLARA, '', ['loans', 'insurance', 'shopping', 'benefits']],
    [KovAccountType.PADRAO, 'finance,loans', ['finance', 'loans', 'shopping', 'benefits']],
    ['unheard of', '', ['shopping', 'benefits']],
  ])('for an account type %s, while the server blocks "%s", exclude some', async (type, blocked, locked) => {
    await asCustomer('bento');
    if (blocked) await parameters.persistParameters({ WIDGETS_BLOQUEADOS: blocked });
    // The order is that of the sources: account type, server, pilots. An unknown type adds nothing
    // of its own, and this customer is in neither pilot.
    expect(getLockedWidgets(type)).toEqual(locked);
  });

  test('come back when their service does, even if the home was rearranged in the meantime', async () => {
    await asCustomer('marina');
    await parameters.persistParameters({ WIDGETS_BLOQUEADOS: 'loans' });
    const [balance, finance] = await loadWidgets(account());
    // `arrange` gets two widgets, but `withLocked` appends the hidden `loans` as the third before
    // storing. The other widgets, such as the card, weren't locked and are really gone.
    await arrange([balance, finance]);
    expect(ids(await loadWidgets(account()))).toEqual(['balance', 'finance']);
    await parameters.persistParameters({});
    expect(ids(await loadWidgets(account()))).toEqual(['balance', 'finance', 'loans']);
  });

  test('can be removed and added again, without changing those that are arranged elsewhere', async () => {
    await asCustomer('marina');
    const arrangement = numbered([
      { identifier: 'balance', desc: 'Saldo' },
      { identifier: 'insurance', desc: 'Seguros' },
    ]);
    const choices = choicesFor(arrangement, await loadOffered());
    expect(choices[0]).toMatchObject({ identifier: 'insurance', selected: true });
    // Widgets from the home come first, then the rest of the offer in its own order. The balance
    // is missing because `binder` has no entry for it.
    expect(ids(choices)).toEqual(['insurance', 'finance', 'card', 'loans', 'benefits', 'facilities', 'shopping', 'banners']);
    const none = choices.map((choice) => ({ ...choice, selected: false }));
    // The balance isn't among the choices, so `arrangedBy` keeps it even when everything else is
    // deselected.
    expect(ids(arrangedBy(none, arrangement))).toEqual(['balance']);
    const all = choices.map((choice) => ({ ...choice, selected: true }));
    // The balance is number 1 and the eight choices follow, so the last one gets 9.
    expect(arrangedBy(all, arrangement).at(-1)).toMatchObject({ identifier: 'banners', ordination: 9 });
  });

  test('appear once each, and are the usual ones if the bank has published none that this app has', async () => {
    await asCustomer('marina');
    // Writes to the key that `VersionedConfigLoader` reads, as if a download had stored the list
    // earlier.
    const publish = (...items: unknown[]) => new KovAsyncStorage().put('WIDGETS_PF_DEFAULT_01', JSON.stringify({ items }));
    const [card, balance] = [{ identifier: 'card' }, { identifier: 'balance' }];
    // `null` is dropped, and the second card merges with the first, which keeps its place.
    await publish(balance, card, null, card);
    expect(ids((await fetchWidgetConfig()).items)).toEqual(['balance', 'card']);
    // Neither list has an identifier that `binder` knows, so the standard list is used,
    // recognisable by its finance widget.
    for (const unusable of [[], [{ identifier: 1 }, { identifier: 'FROM_A_NEWER_APP' }]]) {
      await publish(...unusable);
      expect(ids((await fetchWidgetConfig()).items)).toContain('finance');
    }
    // One known widget is enough to accept the list. The unknown one stays in it, with its number
    // turned into a string.
    await publish(card, { identifier: 1 });
    expect(ids((await fetchWidgetConfig()).items)).toEqual(['card', '1']);
  });

  test('can be added again if the bank has published them for the home', async () => {
    await asCustomer('marina');
    const [balance, ...others] = numbered(['balance', 'recentEvents'].map((identifier) => ({ identifier, desc: '' })));
    await new KovAsyncStorage().put('WIDGETS_PF_DEFAULT_01', JSON.stringify({ items: [balance, ...others] }));
    // `recentEvents` isn't in the app's own list for persons, so it can only come from the
    // published one.
    expect(ids(choicesFor([balance], await loadOffered()))).toContain('recentEvents');
  });

  test('include what the bank publishes after the customer has arranged them, until the customer removes it', async () => {
    await asCustomer('bento');
    const publish = (...identifiers: string[]) =>
      new KovAsyncStorage().put('WIDGETS_PF_DEFAULT_01', JSON.stringify({ items: numbered(identifiers.map(named)) }));
    const named = (identifier: string) => ({ identifier, desc: '' });
    const { result } = renderHook(useArrangement);
    const shows = (...wanted: string[]) => waitFor(() => expect(ids(result.current)).toEqual(wanted));
    // The hook may have loaded the standard list before this one. Either way `recentEvents` isn't
    // noted as offered yet, which the later steps rely on.
    await publish('balance', 'card', 'loans');
    bankChanged();
    await shows('balance', 'card', 'loans');
    await arrange(numbered([named('balance'), named('card')]));
    await publish('balance', 'recentEvents', 'card', 'loans');
    bankChanged();
    // The new widget goes to the end, although the bank published it second. `loans` stays away
    // because it had been offered before the customer removed it.
    await shows('balance', 'card', 'recentEvents');
    await arrange(numbered([named('balance'), named('card')]));
    // By now `recentEvents` is noted as offered too, so loading again doesn't bring it back.
    bankChanged();
    await shows('balance', 'card');
  });

  test('come back as the customer arranged them after a while with the simple home', async () => {
    await asCustomer('marina');
    const { result } = renderHook(useArrangement);
    const shows = (...wanted: string[]) => waitFor(() => expect(ids(result.current)).toEqual(wanted));
    // The hook returns an empty list until the first load has ended, and the next step would store
    // that.
    await waitFor(() => expect(ids(result.current)).toContain('finance'));
    // The filter keeps the order of the home, so finance comes before loans.
    await arrange(result.current.filter(({ identifier }) => ['loans', 'finance'].includes(identifier)));
    await simplifyHome(true);
    await shows('balance', 'card');
    await simplifyHome(false);
    await shows('finance', 'loans');
  });

  test('include the goals once the customer has one, until the customer removes them', async () => {
    await asCustomer('marina');
    const { result } = renderHook(useArrangement);
    await waitFor(() => expect(ids(result.current)).toContain('finance'));
    // Goals aren't part of the standard offer for this account. They can only be chosen once they
    // are on the home.
    expect(ids(choicesFor(result.current, await loadOffered()))).not.toContain('goals');

    // The next load uses this flag up and appends the widget, so the flag works only once.
    await PreferencesPersistenceAS.setForceWidgetAppear(true, KovUser.mci, 'goals');
    bankChanged();
    await waitFor(() => expect(ids(result.current).at(-1)).toBe('goals'));

    const choices = choicesFor(result.current, await loadOffered()).map((each) => ({
      ...each,
      selected: each.identifier !== 'goals',
    }));
    // Goals are among the choices but not selected, so `arrangedBy` leaves them out instead of
    // keeping them like the balance.
    await arrange(arrangedBy(choices, result.current));
    bankChanged();
    await waitFor(() => expect(ids(result.current)).not.toContain('goals'));
    // Reads the account itself, because the hook could be showing an answer that was never stored.
    expect(ids(await loadWidgets(account()))).not.toContain('goals');
  });
});

test('a newly published arrangement is downloaded once per version, for the next login', async () => {
  const published = { text: '{"items":[1]}', asked: 0 };
  startSandbox({
    answers: [
      answerAnyone(findNews, () => {
        published.asked++;
        return published.text ? [{ textoNoticia: published.text }] : [];
      }),
    ],
  });
  const load = () =>
    VersionedConfigLoader({
      storage: new KovAsyncStorage('@TEST'),
      versionKey: { featureFlag: 'TEST_VERSION', storage: 'version' },
      dataKey: { publisher: 'test', storage: 'data' },
      fallback: { items: [0] },
    });
  // Downloads run in the background and `load` doesn't wait for them, so the test has to give them
  // time.
  const soon = () => new Promise((pass) => setTimeout(pass, 100));

  expect(await load()).toEqual({ items: [0] });
  await soon();
  // Without a version in the parameters, nothing is requested.
  expect(published.asked).toBe(0);

  await parameters.persistParameters({ TEST_VERSION: '1' });
  // Both calls return the old data at once. The second finds the download already running, so
  // together they ask once.
  expect(await Promise.all([load(), load()])).toEqual([{ items: [0] }, { items: [0] }]);
  await soon();
  expect(await load()).toEqual({ items: [1] });
  await soon();
  expect(published.asked).toBe(1);

  // With no text, `fetchVersion` stops before it stores the version. Each later load therefore
  // asks again: one request for version 1 and two for version 2 make three, while the old data
  // stays in use.
  published.text = '';
  await parameters.persistParameters({ TEST_VERSION: '2' });
  await load();
  await soon();
  expect(await load()).toEqual({ items: [1] });
  await soon();
  expect(published.asked).toBe(3);
});
