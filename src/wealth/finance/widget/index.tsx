import { BUNDLES } from '@/core/bundles';
import { NavigationTypes } from '@/core/navigation';
import { KovUser } from '@/core/user';
import type { Entry } from '@/journeys/entries';
import { orNone } from '@/journeys/task/orNone';
import { defineWidget } from '@/journeys/widget';
import type { Bank } from '../banks/institutions';
import { loadLinkedBanks } from '../banks/store';
import { latestEntries } from './cards';
import type { RecentEvent } from './data';
import { CardContent } from './FinanceCard';
import { FinanceWidget } from './FinanceWidget';

const manager = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.INVESTIMENTO };

/** Opens the finance manager. The first matching entry is used. */
const seeMore: Entry[] = [
  {
    id: 'youth',
    label: 'Ver mais',
    visibleWhen: KovUser.isBrotal,
    target: { ...manager, target: 'ConsumptionProfile' },
    event: { category: 'ConsumptionProfile', action: 'CLICK', name: 'MEUS_GASTOS_KOVCASH||TESVAR||VER_TESVAR' },
  },
  {
    id: 'everybody else',
    label: 'Ver mais',
    visibleWhen: () => !KovUser.isBrotal(),
    target: { ...manager, target: 'HomeMF' },
    event: { category: 'Home', action: 'CLICK', name: 'HOME||TESVAR||VER_TESVAR' },
  },
];

/** For companies, which can't use the finance manager. */
export const recentEventsWidget = defineWidget<RecentEvent[]>({
  id: 'recentEvents',
  title: latestEntries.title,
  actions: [{ id: 'statement', label: 'Extrato', target: { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.EXTRATO } }],
  load: () => latestEntries.load([]),
  view: ({ data }) => <CardContent card={latestEntries} data={data} />,
});

export const financeWidget = defineWidget<Bank[]>({
  id: 'finance',
  title: 'Minhas finanças',
  actions: seeMore,
  // The bank may refuse the list if it has nothing to tell. The customer's own entries don't depend on it.
  load: async () => (await orNone(loadLinkedBanks('HOME'), () => ({ banks: [] }))).banks,
  view: FinanceWidget,
  isRow: true,
});
