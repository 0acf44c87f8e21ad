/*
 * Lists the finance manager's first screen in the sandbox menu.
 */
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Minhas finanças',
    place: 1,
    text: 'Visão geral',
    screen: 'HomeTV',
    description: 'Contas, gastos e planos',
    kinds: ['PF'],
  },
];
