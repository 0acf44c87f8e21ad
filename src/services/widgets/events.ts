import { track } from '@/core/analytics';

/** Which highlight of the home's store widget was pressed, and the file of its picture. */
export const sendEventStoreBannerClick = (index: number, file: string): void =>
  track({ category: 'HOME', action: 'CLICK', name: `HOME||STORE||BANNER||${index + 1}||${file}` });

export const sendEventStoreShortcutClick = (name: string, index: number): void =>
  track({ category: 'HOME', action: 'CLICK', name: `HOME||STORE||${name}||${index + 1}` });
