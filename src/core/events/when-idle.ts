/** For work that can wait. Not every platform has `requestIdleCallback`. */
export const whenIdle: (task: () => void) => void = globalThis.requestIdleCallback ?? setTimeout;
