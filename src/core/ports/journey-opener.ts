import type { Navigation, NavigationRecord } from '@/core/records';

type TargetOpener = (record: NavigationRecord, navigation: Navigation) => boolean | Promise<boolean>;

const openers = new Map<number, TargetOpener>();

/** An area opens the kinds of target that the core can't: web views, server-driven journeys, native screens, other apps. */
export function registerTargetOpener(kind: 4 | 6 | 7 | 8, open: TargetOpener) {
  openers.set(kind, open);
}

export const targetOpener = (kind: number) => openers.get(kind);
