/*
 * Gives the sandbox a parameter and a menu entry that opens the general settings.
 */
import type { MenuEntry } from '@/sandbox';

export const parameters = { ESCONDE_MASCARA: 'S' };

export const menu: MenuEntry[] = [
  {
    group: 'Segurança',
    place: 40,
    text: 'Ajustes do aplicativo',
    screen: 'GeneralSettings',
    description: 'Biometria, valores e período financeiro',
  },
];
