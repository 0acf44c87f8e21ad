/*
 * Checks how screens are traced to the bundles that own them, and when a navigation leaves the
 * current bundle for another. Routes come either from fake route files, fed through `learn`, or
 * from bundles defined and run in the test itself. `DynamicRoutes` is one shared object that
 * collects routes, business bundles and the names of bundles it couldn't read, so its fields are
 * emptied before each test. What it reports to analytics is read through `sent`, and what it shows
 * through the mocked alert.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { defineBundle } from '@/core/define-bundle';
import { type Kit, kit, registerKit } from '@/core/ports';
import { startSandbox } from '@/sandbox';
import { BUNDLES, DynamicRoutes, findBusinessOwner, runBundle, runningBundles } from '.';
import type { BundleFiles } from './routes';

const { phone } = startSandbox();
const alert = vi.fn();
registerKit({ ...kit(), KovAlert: { ...kit().KovAlert, alert } } as Kit);

const screen = () => null;
const scenes = (...names: string[]) => Object.fromEntries(names.map((name) => [name, { screen }]));

/**
 * `splice(0)` empties the list, so each call returns just what was reported since the last one. A
 * bare `sent()` discards what the setup has reported.
 */
const sent = () => phone.reported.splice(0).map(([, , action, label]) => [action, label]);

beforeEach(() => {
  Object.assign(DynamicRoutes, { routes: {}, businessBundles: [], routesOutOfJsonFormat: '', bundlesNotLoaded: '' });
  alert.mockClear();
  sent();
});

/**
 * Without `file` the bundle says it has no route file.
 */
const fileOf = (name: string, file?: string): BundleFiles => ({
  name,
  existsFile: async () => file !== undefined,
  readFile: async () => file as string,
});
/**
 * The order matters: each file has to be read before the resulting maps can be joined into one.
 */
const learn = async (...bundles: BundleFiles[]) => {
  DynamicRoutes.routes = DynamicRoutes.joinMultipleRouteMaps(
    await Promise.all(bundles.map(DynamicRoutes.__persistBundleRoutesIfExists)),
  );
};

test('reads the routes of every bundle that has them, and lists the others', async () => {
  const routes = [
    { screen: 'Cards', module: 'cards' },
    { screen: 'Limits', module: 'settings' },
    { screen: 'Cards', module: 'wallet' },
  ];
  // torn is cut off in the middle and odd is valid JSON whose routes aren't a list, so both count
  // as badly formed. bare has no file, and unreachable can't even be asked. served has no file
  // either, but its LOCAL location keeps it out of the lists below.
  await learn(
    fileOf('cards', JSON.stringify({ isBusiness: true, routes })),
    fileOf('torn', '{"isBusiness": tr'),
    fileOf('odd', '{"routes": 5}'),
    fileOf('bare'),
    { ...fileOf('unreachable'), existsFile: () => Promise.reject(new Error('no disk')) },
    fileOf('empty', '{"isBusiness": true}'),
    { ...fileOf('served'), bundleLocation: 'LOCAL' },
  );

  // The map leads from screen to module to bundle. Cards is listed twice, and the later entry,
  // wallet, is the one that stays.
  expect(DynamicRoutes.routes).toEqual({ Cards: { wallet: 'cards' }, Limits: { settings: 'cards' } });
  expect(DynamicRoutes.businessBundles).toEqual(['cards', 'empty']);
  expect(DynamicRoutes.routesOutOfJsonFormat).toBe('torn;odd;');
  expect(DynamicRoutes.bundlesNotLoaded).toBe('bare;unreachable;');
  expect(DynamicRoutes.findBundleOfScreenWithModule({ screen: 'Limits', module: 'settings' })).toBe('cards');
  // From outside, only a bundle's own screens can be opened, not those inside its modules.
  expect(() => DynamicRoutes.findBundleOfScreen('Limits')).toThrow('Bundle not found to Limits');
  expect(() => DynamicRoutes.findBundleOfScreenWithModule({ screen: 'Limits', module: 'cards' })).toThrow('not found');
  expect(sent()).toContainEqual(['ROUTE_DOESNT_EXIST_ON_BUNDLE', 'Limits']);
});

test('a screen in two bundles belongs to neither, and developers are told', async () => {
  // The module has the bundle's own name, which makes Home a screen of the bundle itself and not
  // of a module inside it.
  const claim = (name: string) => fileOf(name, JSON.stringify({ routes: [{ screen: 'Home', module: name }] }));
  await learn(claim('one'), claim('two'), claim('three'));

  expect(() => DynamicRoutes.findBundleOfScreen('Home')).toThrow('Multiples routes found to Home');
  // Naming the module as well doesn't settle the conflict.
  expect(() => DynamicRoutes.findBundleOfScreenWithModule({ screen: 'Home', module: 'one' })).toThrow('Multiples');
  expect(sent().filter(([action]) => action === 'BUNDLES_WITH_DUPLICATED_SCREEN_ON_ROOT').length).toBeGreaterThanOrEqual(2);
  // The alerts arrive later than the lookups, hence the wait. Three claims to one screen give two
  // alerts.
  await vi.waitFor(() => expect(alert).toHaveBeenCalledTimes(2));
  expect(alert.mock.calls[0]).toEqual([
    expect.stringContaining('A tela "Home" está duplicada entre os bundles "one" e "two".\n\nIsso ocasionará'),
    'ERROR',
    'Atenção! Tela duplicada',
  ]);
});

test('only screens of other business bundles leave the current one, but operations can open it again', () => {
  defineBundle({ name: BUNDLES.LOGIN, isBusiness: true, scenes: scenes('Home') });
  defineBundle({ name: 'cards', isBusiness: true, scenes: scenes('Cards'), modules: { wallet: scenes('Wallet') } });
  defineBundle({ name: 'plain', scenes: scenes('Plain') });
  runBundle({ name: BUNDLES.LOGIN });
  runBundle({ name: 'cards' });
  // Checks the answer against its effect: true must add exactly one running bundle, and false must
  // add none.
  const opens = (route: object, fromOperation?: boolean, origin?: string) => {
    const before = runningBundles().length;
    const answer = DynamicRoutes.checkBusinessAndNavigate(route, fromOperation, origin);
    expect(runningBundles().length - before).toBe(answer ? 1 : 0);
    return answer;
  };
  sent();

  // With cards in front, these are its own screen, one of the login bundle, one of a bundle that
  // isn't business, one inside a module, and one that doesn't exist.
  for (const name of ['Cards', 'Home', 'Plain', 'Wallet', 'Nowhere']) expect(opens({ name }), name).toBe(false);
  expect(sent()).toEqual([]);
  // Cards is already in front, but a call from an operation opens it once more. The given params
  // are kept and `currentClient` is added to them.
  expect(opens({ screen: 'Cards', params: { id: 7 } }, true, 'cards')).toBe(true);
  expect(runningBundles().at(-1)).toMatchObject({ name: 'cards', screen: 'Cards', params: { id: 7, currentClient: '{}' } });
  expect(sent()).toEqual([]);

  runBundle({ name: 'plain' });
  // The same route was refused above while cards was in front. From plain it leads to another
  // bundle, and the change is reported.
  expect(opens({ name: 'Cards' })).toBe(true);
  expect(sent()).toContainEqual([expect.stringContaining('plain > cards'), 'Cards']);
});

test("bundles that haven't been checked yet are searched for a screen, again if the phone failed to list them", async () => {
  phone.NativeShell.installedBundles = () => Promise.reject(new Error('busy'));
  // A phone that can't list its bundles gives undefined and not an error. The failure isn't
  // remembered as a result, since the same screen is found below.
  expect(await findBusinessOwner('Funds')).toBeUndefined();
  phone.NativeShell.bundleServerInfos = () => Promise.reject(new Error("its version isn't needed for that"));
  phone.NativeShell.installedBundles = async () => [
    { name: 'invest', version: '1' },
    { name: 'served', version: '1', bundleLocation: 'LOCAL' },
    { name: 'gone', version: '1', bundleLocation: 'LOCAL' },
  ];
  phone.NativeShell.readBundleFile = async () =>
    JSON.stringify({ isBusiness: true, routes: [{ screen: 'Funds', module: 'invest' }] });
  // served only makes its screens known by running its code. gone fails to load, which puts it on
  // the list of bundles not loaded without stopping the search.
  phone.NativeShell.openBundle = async (name) => {
    if (name === 'gone') throw new Error('no code');
    defineBundle({ name, isBusiness: true, scenes: scenes('Served') });
  };

  expect(await findBusinessOwner('Funds')).toBe('invest');
  expect(await findBusinessOwner('Served')).toBe('served');
  expect(await findBusinessOwner('Nothing')).toBeUndefined();
  expect(DynamicRoutes.bundlesNotLoaded).toBe('gone;');
});

// The innermost `screen` in the params wins, then the outer one, then the part of the key before
// the dash, as in Cards-1. A key made from the bundle's own name, such as bundle-1, tells nothing
// about the screen.
test.each([
  [undefined, 'UnidentifiedBusinessScreen'],
  [{ params: { params: { screen: 'Inner' }, screen: 'Outer' } }, 'Inner'],
  [{ params: { screen: 'Outer' }, key: 'Cards-1' }, 'Outer'],
  [{ key: 'Cards-1' }, 'Cards'],
  [{ key: 'bundle-1' }, 'UnidentifiedBusinessScreen'],
])('the screen at the route %j is %s', (route, name) => {
  expect(DynamicRoutes._getBusinessScreen(route, 'bundle')).toBe(name);
});
