/*
 * Lists the scheduled entries that the statement screen passes in its params, with their total on
 * top, and loads nothing itself.
 */
import { ListScreen } from '@/journeys/lists/ListScreen';
import { SectionCards } from '@/journeys/lists/SectionCards';
import { sectionsOf } from '@/journeys/lists/sections';
import { TotalCard } from '../breakdown/TotalCard';
import { MoneyRow } from '../entries/MoneyRow';
import type { FinanceProps } from '../shared/leave';
import { type FutureEventsParams, getEventInfo, writeFuture } from './future-events';

const TITLE = 'Lançamentos futuros';
/**
 * The same key and title for every entry, so that they all land in one section.
 */
const section = () => 'HISTÓRICO';

export default function FutureEventsPJ({ route }: FinanceProps<FutureEventsParams>) {
  // The defaults cover missing fields, but `params` itself must be there.
  const { futureEvents = [], balanceFutureEvents = {} } = route.params;
  // `map` passes the index as the second argument of `getEventInfo`, which needs it to make the
  // keys unique.
  return (
    <ListScreen header={TITLE}>
      <SectionCards<ReturnType<typeof getEventInfo>>
        sections={sectionsOf(futureEvents.map(getEventInfo), { keyOf: section, titleOf: section })}
        keyExtractor={({ key }) => key}
        renderRow={({ title, amount, tone }) => <MoneyRow iconName="ui-calendar" title={title} amount={amount} tone={tone} />}
        header={<TotalCard label={TITLE} amount={writeFuture(balanceFutureEvents)} />}
        empty={{ iconName: 'calendar-empty', title: 'Nada agendado por enquanto' }}
      />
    </ListScreen>
  );
}
