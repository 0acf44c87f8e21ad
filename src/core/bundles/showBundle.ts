import { kit, reportActivity } from '@/core/ports';
import { timeoutPromise } from '@/core/request';
import { NativeShell } from '@/core/shell';
import { afterRules, tellRefusal } from './pilotRules';
import { type Bundle, bundleArrival, canShow, findBundle } from './registry';
import { frontBundle, runBundle } from './running';
import { type Start, startOf, throughModule } from './start';

export interface Opening {
  params?: any;
  screen?: string;
  onClosed?: () => void;
}

// Bundles whose code is still loading. If a bundle is asked for several times, only the last request counts.
const openings = new Map<string, Opening>();
const loading = new Map<string, Promise<boolean>>();

/**
 * Opens a bundle on top of the running one, loading its code if needed. If the result is false, the customer has already been
 * told why.
 */
export async function showBundle(name: string, opening: Opening): Promise<boolean> {
  const bundle = findBundle(name);
  if (bundle) return start(bundle, opening);
  openings.set(name, opening);
  const starting = loading.get(name) ?? loadAndStart(name);
  loading.set(name, starting);
  return starting;
}

const SAME_WISH_MS = 500;

function start(bundle: Bundle, opening: Opening): boolean | Promise<boolean> {
  const first = startOf(bundle, opening.params, opening.screen);
  if (!first.screen || canShow(bundle, first.screen)) return run(bundle, first, opening);
  return startInOwner(bundle, first, opening);
}

/** Servers may name a bundle that doesn't have the screen. It opens in its own one, which receives the named one as `begunIn`. */
async function startInOwner(bundle: Bundle, first: Start, opening: Opening): Promise<boolean> {
  const [{ findBusinessOwner }, { BundleManager }] = await Promise.all([import('./DynamicRoutes'), import('./BundleManager')]);
  const owner = await findBusinessOwner(first.screen ?? '');
  if (!owner || owner === bundle.name) return run(bundle, first, opening);
  return BundleManager.openBundle(owner, { params: { ...first.params, begunIn: bundle.name } }, first.screen, opening.onClosed);
}

function run(bundle: Bundle, first: Start, { onClosed }: Opening): boolean {
  const { name } = bundle;
  const wanted = { name: first.screen ?? Object.keys(bundle.scenes)[0], params: first.params };
  const allowed = afterRules(wanted, name, []);
  if (typeof allowed === 'string') {
    tellRefusal(allowed, name);
    return false;
  }
  // When pilots put another screen in its place, that one is on the bundle's own stack, even if the wanted screen was inside a
  // module.
  const place = allowed.name === wanted.name ? throughModule(bundle, first) : { screen: allowed.name, params: allowed.params };
  // Two taps may both have waited for the same answer, and would open the bundle twice.
  const front = frontBundle();
  if (front?.name === name && front.screen === place.screen && performance.now() - front.openedAt < SAME_WISH_MS) return true;
  runBundle({ name, onClosed, ...place });
  reportActivity({ kind: 'bundle', name });
  return true;
}

/** A download that never ends goes on in the background, so that the customer doesn't have to wait behind the loader. */
export const CUSTOMER_WAITS_AT_MOST = 120_000;

async function loadAndStart(name: string): Promise<boolean> {
  const { KovLoaderIndicator } = kit();
  KovLoaderIndicator.show();
  await timeoutPromise(bringCode(name), CUSTOMER_WAITS_AT_MOST).catch(() => {});
  KovLoaderIndicator.hide();
  const bundle = findBundle(name);
  const opening = openings.get(name) ?? {};
  openings.delete(name);
  loading.delete(name);
  if (bundle) return start(bundle, opening);
  tellNotOpened();
  return false;
}

export const tellNotOpened = () =>
  kit().KovAlert.alert('Não foi possível abrir esta área agora. Confira sua conexão e tente de novo.', 'ERROR');

/** Loads the code from the phone, or downloads it if the phone doesn't have the bundle. */
export async function bringCode(name: string) {
  try {
    await runCode(name);
  } catch {
    await (await import('./downloads')).installMissing(name);
    await runCode(name);
  }
}

/** Asks the native shell to run the bundle's code, which registers the bundle. */
export const runCode = (name: string, from: { localServer?: string } = {}): Promise<void> =>
  timeoutPromise(
    Promise.resolve(NativeShell.openBundle(name, from)).then(() => bundleArrival(name)),
    20_000,
  );
