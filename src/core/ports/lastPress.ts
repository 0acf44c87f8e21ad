let last: { by: object; at: number } | undefined;

/**
 * Whether this press follows another one on the same element within `time` ms. If the customer has pressed something else or come
 * back to the screen in between, it's a new wish.
 */
export const isRepeated = (by: object, time: number): boolean => last?.by === by && performance.now() - last.at < time;

export function rememberPress(by: object) {
  last = { by, at: performance.now() };
}

/** Call this when the customer comes back to a screen or closes an overlay. What they press next was meant. */
export function forgetPress() {
  last = undefined;
}
