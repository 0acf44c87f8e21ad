import type { Widget } from '@/journeys/widget';

/**
 * The widget behind each identifier of an account's list. An area brings its own by one line.
 * Its code loads only on a home that shows it.
 */
export const binder: Record<string, (() => Promise<Widget>) | undefined> = {
  banners: () => import('../banners').then((area) => area.bannerWidget),
  billSchedule: () => import('../company').then((area) => area.billScheduleWidget),
  card: () => import('@/cards').then((area) => area.loadCardWidget()),
  companySolutions: () => import('../company').then((area) => area.solutionsWidget),
  finance: () => import('@/wealth').then((area) => area.loadFinanceWidget()),
  goals: () => import('@/wealth').then((area) => area.loadGoalsWidget()),
  insurance: () => import('../insurance').then((area) => area.insuranceWidget),
  loans: () => import('../loans').then((area) => area.loanWidget),
  recentEvents: () => import('@/wealth').then((area) => area.loadRecentEventsWidget()),
};
