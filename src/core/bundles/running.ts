import { create } from 'zustand';
import { callEach } from '@/core/events';
import type { Navigation } from '@/core/records';

/** A stack of screens that is shown inside one screen of the bundle. */
export interface RunningModule {
  name: string;
  navigation: Navigation;
  /** Removes the screen that holds this module, with everything above it. False if there was nothing to remove. */
  leave(): boolean;
}

export interface RunningBundle {
  readonly id: number;
  readonly openedAt: number;
  readonly name: string;
  /** The screen on which it starts, with that screen's parameters. */
  readonly screen?: string;
  readonly params?: object;
  readonly onClosed?: () => void;
  navigation?: Navigation;
  /** Oldest first. */
  modules: RunningModule[];
}

// The first entry is the bundle at the bottom, the last one is in front.
const useStack = create<RunningBundle[]>(() => []);
let count = 0;

export const runningBundles = useStack.getState;
export const useRunningBundles = () => useStack();

export function runBundle(bundle: Omit<RunningBundle, 'id' | 'openedAt' | 'modules'>): RunningBundle {
  count += 1;
  const running = { ...bundle, id: count, openedAt: performance.now(), modules: [] };
  useStack.setState([...runningBundles(), running], true);
  return running;
}

export const frontBundle = (): RunningBundle | undefined => runningBundles().at(-1);

/** Closes all bundles that pass the test, newest first. The one at the bottom always stays. */
export function closeBundles(test: (bundle: RunningBundle) => boolean): boolean {
  const bundles = runningBundles();
  const closed = bundles.slice(1).filter(test).reverse();
  if (closed.length === 0) return false;
  useStack.setState(
    bundles.filter((bundle) => !closed.includes(bundle)),
    true,
  );
  callEach(
    'Closing a bundle',
    closed.map((bundle) => () => bundle.onClosed?.()),
  );
  return true;
}

/** Calls back with true when the bundle comes to the front, and with false when another one covers it. */
export function onFrontChange(bundle: RunningBundle, callback: (inFront: boolean) => void): () => void {
  return useStack.subscribe((now, before) => {
    const inFront = now.at(-1) === bundle;
    if (inFront !== (before.at(-1) === bundle)) callback(inFront);
  });
}
