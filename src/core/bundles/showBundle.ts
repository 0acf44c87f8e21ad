import { kit, reportActivity } from '@/core/ports';
import { timeoutPromise } from '@/core/request';
import { NativeShell } from '@/core/shell';
import { afterPilots, tellRefusal } from './pilotRules';
import { type Bundle, bundleArrival, findBundle } from './registry';
import { frontBundle, runBundle } from './running';
import { startOf, throughModule } from './start';

export interface Opening {
  params?: any;
  screen?: string;
  onClosed?: () => void;
}

// For each bundle whose code is still on its way: the last wish, and what becomes of it.
const openings = new Map<string, Opening>();
const loading = new Map<string, Promise<boolean>>();

/**
 * Lays a bundle above the running one. Its code is loaded first where that is needed.
 * True when it opened; if not, the customer has been told why.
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

function start(bundle: Bundle, { params, screen, onClosed }: Opening): boolean {
  const { name } = bundle;
  const first = startOf(bundle, params, screen);
  const wanted = { name: first.screen ?? Object.keys(bundle.scenes)[0], params: first.params };
  const allowed = afterPilots(wanted, name, []);
  if (typeof allowed === 'string') {
    tellRefusal(allowed, name);
    return false;
  }
  // The journey that stands in for a screen lies on the bundle's own stack, also when the screen is a module's.
  const place = allowed.name === wanted.name ? throughModule(bundle, first) : { screen: allowed.name, params: allowed.params };
  // Two presses may both have waited for the same answer of the bank.
  const front = frontBundle();
  if (front?.name === name && front.screen === place.screen && Date.now() - front.openedAt < SAME_WISH_MS) return true;
  runBundle({ name, onClosed, ...place });
  reportActivity({ kind: 'bundle', name });
  return true;
}

async function loadAndStart(name: string): Promise<boolean> {
  const { KovLoaderIndicator } = kit();
  KovLoaderIndicator.show();
  await bringCode(name).catch(() => {});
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

/** From the phone or, where it lacks the bundle, from the server. */
export async function bringCode(name: string) {
  try {
    await runCode(name);
  } catch {
    await (await import('./downloads')).installMissing(name);
    await runCode(name);
  }
}

/** Has the shell run the bundle's code, which registers the bundle. */
export const runCode = (name: string, from: { localServer?: string } = {}): Promise<void> =>
  timeoutPromise(
    Promise.resolve(NativeShell.openBundle(name, from)).then(() => bundleArrival(name)),
    20_000,
  );
