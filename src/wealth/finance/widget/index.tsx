/*
 * Defines the two finance widgets. One shows the latest entries alone and takes its title, loader
 * and content from the same card record that the finance manager uses, so a change there reaches
 * both. The other loads just the list of banks and hands it to `FinanceWidget`.
 */
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes } from '@/core/navigation';
import { optional } from '@/core/query';
import { defineWidget } from '@/journeys/widget';
import type { Bank } from '../banks/institutions';
import { loadLinkedBanks } from '../banks/store';
import { latestEntries } from './cards';
import type { MoneyEvent } from './EventRows';
import { CardContent } from './FinanceCard';
import { FinanceWidget, seeMore } from './FinanceWidget';

/** For companies, which can't use the finance manager. */
export const recentEventsWidget = defineWidget<MoneyEvent[]>({
  id: 'recentEvents',
  title: latestEntries.title,
  actions: [{ id: 'statement', label: 'Extrato', target: { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.EXTRATO } }],
  // No other banks are passed, so the query is made with an empty list.
  load: () => latestEntries.load([]),
  view: ({ data }) => <CardContent card={latestEntries} data={data} />,
});

export const financeWidget = defineWidget<Bank[]>({
  id: 'finance',
  title: 'Minhas finanças',
  actions: seeMore,
  // The customer's own entries don't depend on it.
  load: async () => (await optional(loadLinkedBanks('HOME')))?.banks ?? [],
  view: FinanceWidget,
  isRow: true,
});
