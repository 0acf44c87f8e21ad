import { track } from '@/core/analytics';

/** Sends an event when a banner in the shop widget on the home screen is pressed. */
export const sendEventStoreBannerClick = (index: number, file: string): void =>
  track({ category: 'HOME', action: 'CLICK', name: `HOME||STORE||BANNER||${index + 1}||${file}` });

export const sendEventStoreShortcutClick = (name: string, index: number): void =>
  track({ category: 'HOME', action: 'CLICK', name: `HOME||STORE||${name}||${index + 1}` });
