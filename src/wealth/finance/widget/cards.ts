/*
 * Describes the finance cards of the home as records, each pairing a loader with the view that
 * draws its result, a test for an empty result and the text for that case. Whatever `load`
 * resolves to is what `hasNoData` and `view` must accept. `latestEntries` is exported on its own
 * as well, so that it can be used without the rest of the list.
 */
import type { ComponentType } from 'react';
import { type FutureEntry, findFutureEntries } from '@/journeys/balances';
import type { Bank } from '../banks/institutions';
import { hasBudget } from '../planning/figures';
import { PlanningView } from '../planning/PlanningView';
import { SpendingBars } from '../spending/SpendingBars';
import { NO_SPENDING } from '../spending/spending';
import { fetchConsumptionProfileData, fetchPlanningData, fetchRecentEventsData } from './data';
import { FutureEvents, RecentEvents } from './EventRows';

export interface FinanceCardRecord<T = any> {
  title: string;
  load(banks: Bank[]): Promise<T>;
  view: ComponentType<{ data: T }>;
  /** Returns true if there is nothing to show yet. */
  hasNoData(data: T): boolean;
  /** Shown instead of the content in that case. */
  emptyText: string;
  /** Also shown for young customers' accounts. */
  forYouth?: boolean;
}

/**
 * Infers T from the single record, so that its loader, view and empty test are checked against
 * each other. The result is typed with `any`, which lets cards with different data share one
 * array.
 */
const card = <T>(record: FinanceCardRecord<T>): FinanceCardRecord => record;
const isEmpty = (list: unknown[]) => list.length === 0;

export const latestEntries = card({
  title: 'Últimos lançamentos',
  load: fetchRecentEventsData,
  view: RecentEvents,
  hasNoData: isEmpty,
  emptyText: 'O que entrou e saiu nos últimos 30 dias aparece aqui.',
  forYouth: true,
});

export const cards = [
  latestEntries,
  card({
    title: 'Gastos do mês',
    load: fetchConsumptionProfileData,
    view: SpendingBars,
    hasNoData: isEmpty,
    emptyText: NO_SPENDING,
    forYouth: true,
  }),
  card<FutureEntry[]>({
    title: 'Próximos lançamentos',
    // Drops the banks that `load` is called with, so the selection of banks doesn't change this
    // card.
    load: () => findFutureEntries(),
    view: FutureEvents,
    hasNoData: isEmpty,
    emptyText: 'Nada agendado nesta conta.',
  }),
  card({
    title: 'Planejamento',
    load: fetchPlanningData,
    view: PlanningView,
    // Judged by the budget instead of by length, because the planning data isn't a list.
    hasNoData: (plan) => !hasBudget(plan),
    emptyText: 'Estabeleça uma meta de gastos e acompanhe por aqui.',
  }),
];
