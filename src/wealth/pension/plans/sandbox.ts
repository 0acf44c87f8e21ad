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
];
