/** For what nobody waits for. Not every platform tells when it is idle. */
export const whenIdle: (task: () => void) => void = globalThis.requestIdleCallback ?? setTimeout;
