/*
 * Adds the youth account to the sandbox's menu, opening at `YouthStart`.
 */
import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Serviços',
    text: 'Conta Brotal',
    description: 'Abrir uma conta para menores de 18 anos',
    screen: 'YouthStart',
    kinds: ['PF'],
  },
];
