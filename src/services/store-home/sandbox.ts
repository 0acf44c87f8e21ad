/*
 * Puts the store page into the sandbox's menu for one kind of customer.
 */
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 3,
    text: 'Loja Kov',
    description: 'Atalhos, cashback e jogos',
    screen: 'StoreHome',
    kinds: ['PF'],
  },
];
