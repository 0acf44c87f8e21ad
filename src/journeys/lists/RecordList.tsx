import { type ComponentProps, type ReactElement, type ReactNode, useMemo } from 'react';
import { customerText } from '@/core/errors';
import { failureMessage } from '../pages/failure';
import { Loaded } from '../pages/Loaded';
import { Message } from '../pages/Message';
import { Note } from '../pages/Note';
import { MoreRecords, type MoreTexts } from './MoreRecords';
import { NothingFound } from './NothingFound';
import { NotReloaded } from './NotReloaded';
import type { Records } from './records';
import { SearchFrame } from './SearchFrame';
import { type CardSection, SectionCards } from './SectionCards';
import { type Grouping, sectionsOf } from './sections';
import { type Search, useFound } from './useFound';
import { useFurtherPages } from './useFurtherPages';

/** A filter that the customer has chosen. */
export interface Filter<T> {
  label: string;
  /** Leave it out if the bank already returns filtered records. */
  keeps?(record: T): boolean;
  clear(): void;
}

interface Props<T, Cursor> {
  /** The result of `useRecords`. */
  list: Records<T, Cursor>;
  renderRow(record: T): ReactElement;
  /** Shown if the customer has no records. */
  empty: ComponentProps<typeof Message>;
  /** Replaces "Nenhum resultado encontrado". */
  nothingFound?: string;
  nothingFoundPicture?: ReactNode;
  grouping?: Grouping<T>;
  search?: Search<T>;
  /** While a filter or a search is active, further pages are only loaded if the customer asks for them (but see `inAllPages`). */
  filter?: Filter<T>;
  /**
   * Selects the records that belong into this list at all, for example those of a tab. If there are none, the list counts as
   * empty.
   */
  belongs?(record: T, isSearching: boolean): boolean;
  /** How many further pages are loaded automatically while there is nothing to show. By default 3. */
  automaticPages?: number;
  more?: MoreTexts<Cursor>;
  /** Converts a failure into a text for the customer. */
  why?(error: Error): string;
  /** A button next to the title of the first section. */
  action?: CardSection<T>['action'];
  /** A button at the end of the search field, usually for filters. */
  searchSuffix?: ReactNode;
  /** Tabs, chips or months that always stay above the list. */
  tools?: ReactNode;
  /** Replaces the standard heading of a section. */
  renderHeading?(section: CardSection<T>): ReactElement;
  /** Header and footer scroll with the list. A function receives the search text. */
  header?: ReactNode | ((term: string) => ReactNode);
  footer?: ReactNode | ((term: string) => ReactNode);
}

/**
 * Draws the records of `defineRecords` as cards with headings, a search, filters and further pages. It also handles loading,
 * errors, empty lists and searches without results. It scrolls by itself and has the screen's margins.
 */
export function RecordList<T, Cursor>(props: Props<T, Cursor>) {
  const { records, error, reload } = props.list;
  return (
    <SearchFrame search={props.search} suffix={props.searchSuffix} tools={props.tools}>
      {(term, clear) => (
        // The button of the empty list also helps if the bank refuses it. Whether it's empty is found out below.
        <Loaded query={{ data: records, error, refetch: reload }} why={props.why} empty={records ? undefined : props.empty}>
          {(loaded) => <Sections {...props} records={loaded} term={term} clearTerm={clear} />}
        </Loaded>
      )}
    </SearchFrame>
  );
}

function Sections<T, Cursor>(props: Props<T, Cursor> & { records: T[]; term: string; clearTerm(): void }) {
  const { list, records, term, filter, belongs, grouping, action, more = { label: 'Carregar mais' }, why = customerText } = props;
  const isSearching = term !== '';
  const keeps = filter?.keeps;
  const kept = useMemo(
    () => records.filter((record) => (belongs?.(record, isSearching) ?? true) && (keeps?.(record) ?? true)),
    [records, belongs, keeps, isSearching],
  );
  const found = useFound(kept, term, props.search) ?? kept;
  const sections = useMemo(() => sectionsOf(found, grouping), [found, grouping]);

  const isNarrowed = isSearching || filter !== undefined;
  const isBare = sections.length === 0;
  const searchesOn = isSearching && props.search?.inAllPages === true;
  const needsMore = searchesOn || (isBare && !isNarrowed);
  const isFilling = useFurtherPages(list, needsMore, searchesOn ? Number.POSITIVE_INFINITY : props.automaticPages);

  const withoutRows = isNarrowed ? (
    <NothingFound
      title={props.nothingFound}
      picture={props.nothingFoundPicture}
      term={term}
      filter={filter?.label}
      onClear={filter && !isSearching ? filter.clear : props.clearTerm}
    />
  ) : list.refusal ? (
    <Message {...failureMessage({ error: list.refusal, why, next: props.empty.action, onRetry: list.reload })} />
  ) : (
    <Message {...props.empty} />
  );

  // While a page is loading or has failed, we can't say that there are no records.
  if (isBare && needsMore && (isFilling || list.isLoadingMore || list.error)) {
    const refetch = list.hasMoreFailed ? list.loadMore : list.reload;
    return (
      <Loaded query={{ data: undefined, error: list.isLoadingMore ? null : list.error, refetch }} why={props.why}>
        {() => null}
      </Loaded>
    );
  }
  return (
    <SectionCards
      // A different search or filter starts at the top.
      key={`${filter?.label}/${term}`}
      sections={action && !isBare ? [{ ...sections[0], action }, ...sections.slice(1)] : sections}
      empty={withoutRows}
      keyExtractor={list.idOf}
      renderRow={props.renderRow}
      renderHeading={props.renderHeading}
      onRefresh={list.reload}
      onEndReached={isNarrowed || isBare || list.next === undefined ? undefined : (list.reachEnd ?? list.loadMore)}
      header={
        <>
          {typeof props.header === 'function' ? props.header(term) : props.header}
          <NotReloaded list={list} why={props.why} />
          {list.refusal && !isBare && <Note>{why(list.refusal)}</Note>}
        </>
      }
      footer={
        <>
          <MoreRecords list={list} {...more} />
          {typeof props.footer === 'function' ? props.footer(term) : props.footer}
        </>
      }
    />
  );
}
