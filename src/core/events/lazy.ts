import { callEach } from './call-each';

// The loads that wait, for each lazy mode that is on.
const waiting = new Map<string, Set<() => void>>();

export const LazyRequestController = {
  setLazyMode(mode: string, on: boolean) {
    if (on) {
      if (!waiting.has(mode)) waiting.set(mode, new Set());
      return;
    }
    const loads = waiting.get(mode);
    waiting.delete(mode);
    if (loads) callEach(mode, loads);
  },
};

/** Runs a load at once, or when its lazy mode ends. Gives the function that takes a waiting load back. */
export function lazyWrapper(load: () => void, mode: string): () => void {
  const loads = waiting.get(mode);
  if (!loads) {
    load();
    return () => {};
  }
  const waitingLoad = () => load(); // the same load may wait twice
  loads.add(waitingLoad);
  return () => {
    loads.delete(waitingLoad);
  };
}
