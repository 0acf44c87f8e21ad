import { missingNeed } from '@/core/bundles';
import type { ScreenName } from '@/core/navigation';
import type { Widget } from '@/journeys/widget';

interface Binding {
  /** Customers who can't use this screen can't have the widget either. Undefined if it's for everybody. */
  leadsTo: ScreenName | undefined;
  load(): Promise<Widget>;
}

/** The widget for each identifier in the lists of `list.ts`. Its code is only loaded if the widget is on the home. */
export const binder: Record<string, Binding | undefined> = {
  banners: { leadsTo: undefined, load: () => import('../banners').then((area) => area.bannerWidget) },
  benefits: { leadsTo: 'Benefits', load: () => import('@/services').then((area) => area.loadBenefitsWidget()) },
  billSchedule: { leadsTo: 'BillSchedule', load: () => import('../company').then((area) => area.billScheduleWidget) },
  card: { leadsTo: 'CardTimeline', load: () => import('@/cards').then((area) => area.loadCardWidget()) },
  companySolutions: { leadsTo: undefined, load: () => import('../company').then((area) => area.solutionsWidget) },
  facilities: { leadsTo: 'ShoppingHome', load: () => import('@/services').then((area) => area.loadFacilitiesWidget()) },
  finance: { leadsTo: 'HomeTV', load: () => import('@/wealth').then((area) => area.loadFinanceWidget()) },
  goals: { leadsTo: 'GoalsList', load: () => import('@/wealth').then((area) => area.loadGoalsWidget()) },
  insurance: { leadsTo: 'InsuranceCentral', load: () => import('../insurance').then((area) => area.insuranceWidget) },
  loans: { leadsTo: 'MyLoans', load: () => import('@/credit').then((area) => area.loadLoanWidget()) },
  recentEvents: { leadsTo: undefined, load: () => import('@/wealth').then((area) => area.loadRecentEventsWidget()) },
  shopping: { leadsTo: 'StoreHome', load: () => import('@/services').then((area) => area.loadStoreWidget()) },
};

export const isUsable = ({ identifier }: { identifier: string }) => !missingNeed({ target: binder[identifier]?.leadsTo });
