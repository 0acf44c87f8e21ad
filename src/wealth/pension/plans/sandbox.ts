import type { MenuEntry } from '@/sandbox';

export const menu: MenuEntry[] = [
  { group: 'Investimentos', place: 40, text: 'Previdência', screen: 'ListPlans' },
  {
    group: 'Investimentos',
    place: 41,
    text: 'Aporte em previdência',
    screen: 'ListPlans',
    params: { target: 'ExtraContributionSimulation' },
  },
  { group: 'Investimentos', place: 42, text: 'Contratar previdência', screen: 'SaleProductList' },
  { group: 'Investimentos', place: 43, text: 'Previdência para crianças', screen: 'JuniorEntry' },
];
