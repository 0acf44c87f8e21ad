import { useState } from 'react';
import { BUNDLES } from '@/core/bundles';
import { NavigationTypes } from '@/core/navigation';
import { KovUser } from '@/core/user';
import { type Entry, EntryList } from '@/journeys/entries';
import { CardRow } from '@/journeys/lists/CardRow';
import type { WidgetViewProps } from '@/journeys/widget';
import { type Bank, selectedOf } from '../banks/institutions';
import { useLinkedBanks } from '../banks/store';
import { linkBank } from '../banks/ways';
import { cards } from './cards';
import { FinanceCard } from './FinanceCard';
import { traceCardEvent, traceUserEvent } from './trace';

const manager = { type: NavigationTypes.SCREEN, targetBundle: BUNDLES.INVESTIMENTO };

/** Opens the finance manager. The first matching entry is used. */
export const seeMore: Entry[] = [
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

/** Shown to customers who have deselected all banks. */
const selectBank = seeMore.map((entry) => ({
  ...entry,
  label: 'Nenhum banco selecionado',
  description: 'Selecione ao menos um banco para ver seus dados.',
  iconName: 'bank',
}));

/** Shown to customers who haven't connected other banks. */
const addBanks: Entry = {
  id: 'add banks',
  label: 'Ver meus outros bancos aqui',
  description: 'Traga suas contas com Open Finance',
  iconName: 'synchronize',
  visibleWhen: () => !KovUser.isBrotal(),
  target: linkBank,
  event: () => traceUserEvent('Ver atualizações', 'Adicionar bancos'),
};

/** The customer's money at all connected banks, with a card for each view. */
export function FinanceWidget({ data, navigation }: WidgetViewProps<Bank[]>) {
  // Other banks may still be sending newer data. This waits for them, and the cards then load again.
  const linked = useLinkedBanks('HOME');
  const { banks } = linked.data ?? { banks: data };
  const shown = cards.filter(({ forYouth }) => forYouth || !KovUser.isBrotal());
  const [inView, setInView] = useState(0);

  function resumeWaiting() {
    if (linked.error) void linked.refetch();
  }
  function onUserSnapCard(index: number) {
    setInView(index);
    resumeWaiting();
    if (shown[index]) traceCardEvent(shown[index], 'Visualizar');
  }

  if (banks.length > 0 && selectedOf(banks).length === 0) return <EntryList entries={selectBank} navigation={navigation} />;
  return (
    <>
      <CardRow
        data={shown}
        onSnap={onUserSnapCard}
        renderCard={(card) => <FinanceCard card={card} banks={banks} isInView={card === shown[inView]} onRetry={resumeWaiting} />}
      />
      <EntryList entries={banks.length === 1 ? [addBanks] : []} navigation={navigation} />
    </>
  );
}
