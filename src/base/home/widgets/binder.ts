import type { Widget } from '@/journeys/widget';

/**
 * The widget for each identifier in an account's list. To add one, an area needs a single line here. Its code is only loaded if
 * the widget is on the home.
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
