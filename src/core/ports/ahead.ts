import type { NavigationRecord } from '@/core/records';

/** Gives what ends it. */
type Bring = (records: NavigationRecord[]) => () => void;

let bring: Bring | undefined;

/** A phone has all of its code. Where it comes over the line, this says how to bring that of screens before they open. */
export function registerBringer(bringer: Bring) {
  bring = bringer;
}

/** Tells what the customer may open next. */
export const bringAhead: Bring = (records) => bring?.(records) ?? (() => {});
