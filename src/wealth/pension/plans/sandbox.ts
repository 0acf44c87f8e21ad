/*
 * Adds the pension screens to the sandbox menu; two entries share ListPlans, and the one with a
 * target turns it into a picker for extra contributions.
 */
import type { MenuEntry } from '@/sandbox';

const forPersons = { group: 'Investimentos', kinds: ['PF'] } satisfies Partial<MenuEntry>;

export const menu: MenuEntry[] = [
  { ...forPersons, place: 40, text: 'Previdência', screen: 'ListPlans' },
  {
    ...forPersons,
    place: 41,
    text: 'Aporte em previdência',
    screen: 'ListPlans',
    params: { target: 'ExtraContributionSimulation' },
  },
  { ...forPersons, place: 42, text: 'Contratar previdência', screen: 'SaleProductList' },
  { ...forPersons, place: 43, text: 'Previdência para crianças', screen: 'JuniorEntry' },
];
