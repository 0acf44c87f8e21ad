import { type ReactElement, type ReactNode, useEffect, useMemo, useRef } from 'react';
import { type SectionList, View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { renewAnswers } from '@/core/query';
import { MoreRecords } from '@/journeys/lists/MoreRecords';
import { NotReloaded } from '@/journeys/lists/NotReloaded';
import { useRecords } from '@/journeys/lists/records';
import { type CardSection, SectionCards } from '@/journeys/lists/SectionCards';
import { type Grouping, sectionsOf } from '@/journeys/lists/sections';
import { useFurtherPages } from '@/journeys/lists/useFurtherPages';
import { Details } from '@/journeys/pages/Details';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import type { Bank } from '../banks/institutions';
import type { Period } from '../period/period';
import { EntryRow } from './EntryRow';
import { type FinanceEntry, idOf } from './entry';
import { entryLists, type Found } from './lists';
import { type EntryFilter, entriesQuery } from './operations';
import { countText, getSectionNameFromDate, withSign } from './texts';

const PAGE_SIZE = 20;
/** The height of the search field and the totals above the first result. */
const ABOVE_FOUND = 150;

export const byDay: Grouping<FinanceEntry> = {
  keyOf: ({ dataTransacao }) => dataTransacao,
  titleOf: ({ dataTransacao }) => getSectionNameFromDate(dataTransacao),
};

interface Props {
  period: Period;
  banks: Bank[];
  filter?: EntryFilter;
  /** Searches on the server. `useSearch` returns the search field and its text. */
  search?: string;
  /** Shown if the search has no results. */
  nothingFound?: string;
  /** Also scrolls to the results, because the header may fill the whole screen. */
  showSearchTotals?: boolean;
  /** Without it, the entries can't be opened. */
  navigation?: Navigation;
  renderRow?(entry: FinanceEntry): ReactElement;
  /** Scrolls with the list, and is also shown while loading and after errors. */
  header?: ReactNode;
  /** Shown after the last page. */
  footer?: ReactNode;
}

/** The entries of a period, grouped by day and loaded in pages. It has its own scrolling and margins. */
export function FinanceEntryList({
  period,
  banks,
  filter,
  search = '',
  nothingFound = 'Não existem lançamentos',
  showSearchTotals,
  navigation,
  renderRow,
  header,
  footer,
}: Props) {
  const list = useRecords(entryLists, entriesQuery(period, banks, PAGE_SIZE, { ...filter, textoFiltro: search }));
  const { records: shown, next } = list;
  const sections = useMemo(() => sectionsOf<Found>(shown ?? [], byDay), [shown]);
  const totals = showSearchTotals && search !== '' ? shown?.[0]?.totals : undefined;

  const cards = useRef<SectionList<Found, CardSection<Found>>>(null);
  const answered = showSearchTotals && shown ? search : '';
  const isBare = sections.length === 0;
  const isFilling = useFurtherPages(list, isBare);
  const mayHaveSome = isFilling || (isBare && (list.isLoadingMore || list.hasMoreFailed));
  useEffect(() => {
    if (answered === '') return;
    if (isBare) cards.current?.getScrollResponder()?.scrollToEnd();
    else cards.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0, viewOffset: ABOVE_FOUND });
  }, [answered, isBare]);

  const nothing = search ? (
    <Message iconName="ui-search" title={nothingFound} text={`Nada foi encontrado para “${search}” neste período.`} />
  ) : (
    <Message iconName="calendar-empty" title="Não existem lançamentos" />
  );

  return (
    <SectionCards<Found>
      ref={cards}
      sections={sections}
      keyExtractor={idOf}
      renderRow={renderRow ?? ((entry) => <EntryRow entry={entry} navigation={navigation} />)}
      onRefresh={renewAnswers}
      onEndReached={next === undefined || list.error ? undefined : list.loadMore}
      header={
        <View style={[stacked, Boolean(header) && { marginTop: 8 }]}>
          {header}
          <NotReloaded list={list} />
          {totals && <Details details={[{ label: countText(totals.count), value: withSign(totals.cents) }]} />}
        </View>
      }
      footer={
        <View style={[stacked, apart]}>
          <Loaded query={{ data: mayHaveSome ? undefined : shown, error: list.error, refetch: list.reload }}>
            {({ length }) => (
              <>
                {length === 0 && nothing}
                {next === undefined ? footer : <MoreRecords list={list} label="Carregar mais" />}
              </>
            )}
          </Loaded>
        </View>
      }
    />
  );
}

const stacked = { gap: 12 };
const apart = { marginTop: 16 };
