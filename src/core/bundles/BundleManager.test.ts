/*
 * Runs the opening, updating and downloading of bundles against a simulated phone, whose native
 * calls and catalogue answers the tests replace as they need. Calls to the loader, alert and
 * question are recorded in `events`, so a test can check what the customer sees and in which
 * order. Before each test the catalogue, the phone's versions and the recordings are reset.
 * `clear` leaves alone the bundles that are defined, running or marked as too old, so the order of
 * the tests and the names they use matter.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { defineBundle } from '@/core/define-bundle';
import { type Kit, kit, registerKit } from '@/core/ports';
import { QelParametersPersistenceAS } from '@/core/storage';
import { answerAnyone, refuse, startSandbox } from '@/sandbox';
import { BundleManager, runningBundles } from '.';
import type { CatalogueRecord } from './bundleLists';
import { readCatalogue } from './readCatalogue';

/**
 * With 'down' the catalogue request fails with a 500. The value is read when the request is
 * answered, so a test can change it between two calls of `init`.
 */
let offered: CatalogueRecord[] | 'down';
const catalogue = answerAnyone(readCatalogue, () => {
  if (offered === 'down') throw refuse(500, 'Fora do ar');
  return offered;
});
const { phone } = startSandbox({ answers: [catalogue] });
const { NativeShell: shell } = phone;
const logged = vi.spyOn(phone.KovRNLoggingUtil, 'logEntry').mockImplementation(() => {});

const events: string[] = [];
const tell = (name: string) => (text?: unknown) => void events.push(text === undefined ? name : `${name}: ${text}`);
registerKit({
  ...kit(),
  KovAlert: { ...kit().KovAlert, alert: tell('alert'), question: tell('question') },
  KovLoaderIndicator: { ...kit().KovLoaderIndicator, show: tell('show'), hide: tell('hide') },
} as Kit);

/**
 * Against the catalogue below, cards is ahead of the offer (2.0.0 to 1.9.0), pix counts as equal
 * (2.0 to 2.0.0), and old is under the required minimum (1.0.0 to 2.0.0).
 */
const installed = { cards: '2.0.0', pix: '2.0', old: '1.0.0' };
const names = () => runningBundles().map(({ name }) => name);
const screen = () => null;
// Opening one of these needs no loading, because its code is already defined. `new` isn't among
// them, so it takes the path through `loadAndStart`.
for (const name of ['cards', 'pix', 'old']) defineBundle({ name, scenes: { [`${name} home`]: { screen } } });

beforeEach(() => {
  new BundleManager().clear();
  events.length = 0;
  phone.reported.length = 0;
  logged.mockClear();
  QelParametersPersistenceAS.qelParameters = {};
  offered = [
    { name: 'cards', version: '1.9.0' },
    { name: 'pix', version: '2.0.0' },
    { name: 'old', version: '3.0.0', minRequiredVersion: '2.0.0' },
    { name: 'new', version: '1.0.0' },
    { name: 'ios-only', version: '1.0.0', platform: 'ios' },
  ];
  shell.installedBundles = async () => Object.entries(installed).map(([name, version]) => ({ name, version }));
  shell.installApp = vi.fn(async () => {});
});

test('the start loads the versions of phone and server, fails if either does, and can be repeated', async () => {
  const infos = vi.spyOn(shell, 'bundleServerInfos');
  const manager = new BundleManager();
  offered = 'down';
  await expect(manager.init()).rejects.toThrow('Fora do ar');
  offered = [{ name: 'pix', version: '2.0.0' }];
  expect(await manager.init()).toEqual(offered);
  // The manager keeps the phone's infos in a field, so the repeated start only has to ask the
  // server again.
  expect(infos).toHaveBeenCalledTimes(1);
});

test('a forced installation can be refused before anything is shown, and otherwise ends by suggesting a restart', async () => {
  const manager = new BundleManager();
  // `forceInstall` isn't async and throws before there is a promise, hence no `rejects`. The
  // catalogue is still empty here, so even an offered name is refused.
  expect(() => manager.forceInstall('new', true)).toThrow('MissingBundleOnRemoteCatalog');
  await manager.init();
  const refused = (name: string) => expect(() => manager.forceInstall(name, true)).toThrow('MissingBundleOnRemoteCatalog');
  refused('unknown');
  refused('pix');
  // With this flag on, going from 2.0.0 down to 1.9.0 is refused. Without it, the same call
  // succeeds below.
  QelParametersPersistenceAS.qelParameters = { DISABLE_DOWNGRADE_BUNDLES: 'true' };
  refused('cards');
  expect(events).toEqual([]);

  QelParametersPersistenceAS.qelParameters = {};
  await manager.forceInstall('cards', true);
  expect(shell.installApp).toHaveBeenCalledWith(JSON.stringify({ name: 'cards', version: '1.9.0' }));
  expect(events).toEqual(['show', 'hide', expect.stringContaining('question')]);
  // The flag is off now, so only equal versions can be refused: the installation must have
  // recorded 1.9.0 as the phone's version.
  refused('cards');
});

test('a failed installation is reported with a readable reason, and the customer is told', async () => {
  const manager = new BundleManager();
  await manager.init();
  shell.installApp = () => Promise.reject(Object.assign(new Error('WrongPlatformUrl'), { code: 'E7' }));
  await expect(manager.forceInstall('old')).rejects.toThrow('WrongPlatformUrl');

  // There is no 'show' because the second argument was left out, but the loader is hidden all the
  // same.
  expect(events).toEqual(['hide', expect.stringContaining('alert: Não foi possível baixar')]);
  expect(logged.mock.calls.map(([, text]) => text)).toEqual([
    'old-3.0.0 - E7',
    'DOWNLOAD_FALHOU',
    'O pacote é de outra plataforma',
    expect.stringMatching(/^Tempo baixando: [\d.]+ segundos$/),
  ]);
  expect(phone.reported).toContainEqual(expect.arrayContaining(['DOWNLOAD_FALHOU-O pacote é de outra plataforma']));
  expect(phone.reported).toContainEqual([
    'sendFirebaseEvent',
    'DOWNLOAD_BUNDLE_FAIL',
    { bundle: 'old', errorMessage: 'O pacote é de outra plataforma' },
  ]);
});

test('updates are installed in the background, or first if the bank requires them', async () => {
  offered = [
    { name: 'pix', version: '2.1.0' },
    { name: 'old', version: '3.0.0', minRequiredVersion: '2.0.0' },
  ];
  await new BundleManager().init();
  // Earlier tests may have left bundles running, so only those after this position count.
  const before = names().length;
  let fail = (_: Error) => {};
  shell.installApp = vi.fn(
    () =>
      new Promise<void>((_, reject) => {
        fail = reject;
      }),
  );

  void BundleManager.openBundle('pix');
  void BundleManager.openBundle('pix');
  // No waiting is needed: the code of pix is defined, so `openBundle` reaches `runBundle` before
  // anything is awaited. The second call finds the same screen in front, opened less than 500 ms
  // ago, and adds nothing.
  expect(names().slice(before)).toEqual(['pix']);
  await vi.waitFor(() => expect(shell.installApp).toHaveBeenCalledTimes(1));
  fail(new Error('no space'));
  await vi.waitFor(() => expect(logged.mock.calls.flat()).toContain('DOWNLOAD_FALHOU'));
  // A failed download is only logged. No second bundle opens, and the customer sees no message.
  expect([names().length - before, events]).toEqual([1, []]);

  shell.installApp = vi.fn(async () => {});
  void BundleManager.openBundle('old');
  await vi.waitFor(() => expect(events).toEqual(['show', 'hide', expect.stringContaining('question')]));
  // A customer who postpones the restart is asked again next time, because the old code is still running.
  expect(await BundleManager.openBundle('old')).toBe(false);
  // The new version is on the phone by now, so `updateOf` finds nothing to install, and the set of
  // too old bundles leads straight to the question.
  expect(events.slice(3)).toEqual([expect.stringContaining('question')]);
  expect(shell.installApp).toHaveBeenCalledTimes(1);
  expect(names()).not.toContain('old');
});

test('a missing bundle is downloaded and opened once, or the customer is told that this failed', async () => {
  let isThere = false;
  shell.installApp = vi.fn(async () => {
    isThere = true;
  });
  // Failing until `installApp` has run takes `bringCode` through its whole fallback: load, read
  // the catalogue, install, load again.
  shell.openBundle = vi.fn(async (name) => {
    if (!isThere) throw new Error('no code');
    defineBundle({ name, scenes: { First: { screen }, Second: { screen } } });
  });
  // The second request joins the load under way and replaces the remembered opening. Both
  // therefore resolve to true, but one bundle starts, on Second, after a single show and hide.
  const opened = [BundleManager.openBundle('new'), BundleManager.openBundle('new', {}, 'Second')];
  expect(await Promise.all(opened)).toEqual([true, true]);
  expect(runningBundles().at(-1)).toMatchObject({ name: 'new', screen: 'Second' });
  expect(names().filter((name) => name === 'new')).toHaveLength(1);
  expect(events).toEqual(['show', 'hide']);

  // The catalogue doesn't list this name, so `bringCode` throws before it installs anything, and
  // `loadAndStart` alerts because no bundle got defined.
  isThere = false;
  expect(await BundleManager.openBundle('unknown')).toBe(false);
  expect(events.slice(2)).toEqual(['show', 'hide', expect.stringContaining('alert')]);
});
test('the catalogue is requested before the native app answers', async () => {
  let answer = (_: { versaoApp: string }) => {};
  vi.spyOn(shell, 'bundleServerInfos').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  offered = 'down';
  // The native promise is still pending here. If the catalogue were only read after it, this would
  // hang instead of failing.
  await expect(new BundleManager().init()).rejects.toThrow('Fora do ar');
  answer({ versaoApp: '9.4.0' });
});
