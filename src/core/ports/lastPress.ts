let last: { by: object; at: number } | undefined;
let pressedView: unknown;

/**
 * Whether this press follows another one on the same element within `time` ms. If the customer has pressed something else or come
 * back to the screen in between, it's a new wish.
 */
export const isRepeated = (by: object, time: number): boolean => last?.by === by && performance.now() - last.at < time;

export function rememberPress(by: object, view?: unknown) {
  last = { by, at: performance.now() };
  pressedView = view;
}

/** Phones don't tell which element the screen reader is on, but it is on the one that was pressed last. */
export const lastPressedView = () => pressedView;

/** For leaving a screen: what was pressed there isn't on the next one. */
export function takePressedView(): unknown {
  const view = pressedView;
  pressedView = undefined;
  return view;
}

/** Call this when the customer comes back to a screen or closes an overlay. What they press next was meant. */
export function forgetPress() {
  last = undefined;
}
