import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [{ group: 'Investimentos', place: 40, text: 'Previdência', screen: 'ListPlans' }];
