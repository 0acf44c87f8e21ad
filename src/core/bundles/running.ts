import { create } from 'zustand';
import { callEach } from '@/core/events';
import type { Navigation } from '@/core/records';

/** A nested stack of screens inside a bundle. */
export interface RunningModule {
  name: string;
  navigation: Navigation;
  /** Takes the screen that holds this stack, and all above it, off the stack that it lies on. */
  leave(): boolean;
}

export interface RunningBundle {
  readonly id: number;
  readonly openedAt: number;
  readonly name: string;
  /** The screen it starts on, and what that screen receives. */
  readonly screen?: string;
  readonly params?: object;
  readonly onClosed?: () => void;
  navigation?: Navigation;
  /** From the oldest to the newest. */
  modules: RunningModule[];
}

// From the bundle at the bottom to the one in front.
const useStack = create<RunningBundle[]>(() => []);
let count = 0;

export const runningBundles = useStack.getState;
export const useRunningBundles = () => useStack();

export function runBundle(bundle: Omit<RunningBundle, 'id' | 'openedAt' | 'modules'>): RunningBundle {
  count += 1;
  const running = { ...bundle, id: count, openedAt: Date.now(), modules: [] };
  useStack.setState([...runningBundles(), running], true);
  return running;
}

export const frontBundle = (): RunningBundle | undefined => runningBundles().at(-1);

/** Closes the bundles for which the test holds, the newest first. The one at the bottom stays. */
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

/** Tells when the bundle comes to the front and when another one covers it. */
export function onFrontChange(bundle: RunningBundle, callback: (inFront: boolean) => void): () => void {
  return useStack.subscribe((now, before) => {
    const inFront = now.at(-1) === bundle;
    if (inFront !== (before.at(-1) === bundle)) callback(inFront);
  });
}
