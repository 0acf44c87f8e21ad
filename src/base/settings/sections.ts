import { type AccountRecord, KovAccountType, modeOf } from '@/core/accounts';

export type SectionName = 'adjustments' | 'home' | 'financialPeriod' | 'access' | 'about';

/** What this customer can set up, in its order. The simple home saves nothing to who listens to the screen. */
export function getClientSections(account: AccountRecord | undefined, usesScreenReader: boolean): SectionName[] {
  const isPerson = modeOf(account) === 'PF';
  const hasFullHome = isPerson && account?.accountType !== KovAccountType.BROTAL;
  return [
    'adjustments',
    ...(hasFullHome && !usesScreenReader ? (['home'] as const) : []),
    ...(isPerson ? (['financialPeriod'] as const) : []),
    'access',
    'about',
  ];
}
