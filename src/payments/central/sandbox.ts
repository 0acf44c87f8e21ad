import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  { group: 'Pagamentos', place: 10, text: 'Central de pagamentos', screen: 'PaymentCentral', kinds: ['PF', 'YOUTH'] },
];

export const pilots = ['rnpaNovaCentralPgto'];
