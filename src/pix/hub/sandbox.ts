import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [{ group: 'Pix', place: 10, text: 'Área Pix', screen: 'PixInitial' }];
