/*
 * Puts the shopping page into the sandbox's menu for two kinds of customer.
 */
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Shopping Kov',
    place: 1,
    text: 'Shopping',
    description: 'Ofertas, presentes, jogos e recargas',
    screen: 'ShoppingHome',
    kinds: ['PF', 'YOUTH'],
  },
];
