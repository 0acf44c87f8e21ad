import type { Widget } from '@/journeys/widget';

/**
 * The widget behind each identifier of an account's list. An area brings its own by one line.
 * Its code loads only on a home that shows it.
 */
export const binder: Record<string, (() => Promise<Widget>) | undefined> = {
  banners: () => import('../banners').then((area) => area.bannerWidget),
  benefits: () => import('@/services').then((area) => area.loadBenefitsWidget()),
  billSchedule: () => import('../company').then((area) => area.billScheduleWidget),
  card: () => import('@/cards').then((area) => area.loadCardWidget()),
  companySolutions: () => import('../company').then((area) => area.solutionsWidget),
  facilities: () => import('@/services').then((area) => area.loadFacilitiesWidget()),
  finance: () => import('@/wealth').then((area) => area.loadFinanceWidget()),
  goals: () => import('@/wealth').then((area) => area.loadGoalsWidget()),
  insurance: () => import('../insurance').then((area) => area.insuranceWidget),
  loans: () => import('../loans').then((area) => area.loanWidget),
  recentEvents: () => import('@/wealth').then((area) => area.loadRecentEventsWidget()),
  shopping: () => import('@/services').then((area) => area.loadStoreWidget()),
};
