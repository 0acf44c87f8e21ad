/*
 * Adds an entry for the tutorial's screen to the sandbox menu.
 */
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  { group: 'Minhas finanças', place: 90, text: 'Como funciona', screen: 'tvmuHomeTutorial', kinds: ['PF'] },
];
