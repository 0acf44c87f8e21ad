/*
 * Adds an entry to the sandbox's menu that opens CardTimeline.
 */
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  { group: 'Cartões', place: 10, text: 'Meus cartões', screen: 'CardTimeline', description: 'Fatura, compras e limite' },
];
