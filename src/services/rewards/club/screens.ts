/*
 * Groups the club's seven screens under one module name and provides the entry that opens
 * ClubHome. Each screen has its own dynamic import, and one list of requirements applies to them
 * all.
 */
import { screensFor } from '@/core/bundles';
import { moduleEntry } from '@/journeys/flow/useModuleEntry';

const CLUB_MODULE = 'qel-rcp-clube-qelapp';

const clubScreens = screensFor(['person', 'account in reais', 'adult'], {
  ClubHome: () => import('./ClubHome'),
  ClubIntroduction: () => import('./ClubIntroduction'),
  ClubPlan: () => import('./ClubPlan'),
  ClubDebitDay: () => import('./ClubDebitDay'),
  ClubBonus: () => import('./ClubBonus'),
  ClubConfirmation: () => import('./ClubConfirmation'),
  ClubDone: () => import('./ClubDone'),
});

export const clubModules = { [CLUB_MODULE]: clubScreens };
export const clubEntry = { BenefitsClub: moduleEntry(CLUB_MODULE, clubScreens.ClubHome) };
