import { callEach } from '@/core/events';

// Loads that are waiting, by the lazy mode that holds them back.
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

/** Runs `load` at once or, while the lazy mode is on, when it ends. Returns a function that cancels a waiting load. */
export function lazyWrapper(load: () => void, mode: string): () => void {
  const loads = waiting.get(mode);
  if (!loads) {
    load();
    return () => {};
  }
  const waitingLoad = () => load(); // a new function each time, because the same load may be waiting twice
  loads.add(waitingLoad);
  return () => {
    loads.delete(waitingLoad);
  };
}
