import type { NavigationRecord } from '@/core/records';

/** Takes records that open a screen, or functions that load its code. Returns a function that stops the loading. */
type Bring = (screens: (NavigationRecord | (() => Promise<unknown>))[]) => () => void;

let bring: Bring | undefined;

/**
 * In a browser, code is loaded over the network. This registers the function that loads a screen's code before it is opened.
 * Phones have all code and need none.
 */
export function registerBringer(bringer: Bring) {
  bring = bringer;
}

/** Call this with what the customer may open next. */
export const bringAhead: Bring = (screens) => bring?.(screens) ?? (() => {});
