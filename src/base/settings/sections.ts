import { type AccountRecord, KovAccountType, modeOf } from '@/core/accounts';

export type SectionName = 'adjustments' | 'home' | 'financialPeriod' | 'access' | 'about';

/** The settings for this customer, in order. With a screen reader the simple home has no advantage, so it isn't offered. */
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
