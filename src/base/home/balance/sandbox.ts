import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  {
    group: 'Conta e extrato',
    place: 20,
    text: 'Saldos',
    screen: 'Balance',
    description: 'Conta, poupança, limite e investimentos',
  },
];
