import { type ComponentProps, type ReactElement, type ReactNode, useEffect, useMemo, useState } from 'react';
import { customerText } from '@/core/errors';
import { inLanguage } from '@/design-system/translations/language';
import { Loaded, tryAgain } from '../pages/Loaded';
import { Message } from '../pages/Message';
import { MoreRecords, type MoreTexts } from './MoreRecords';
import { NothingFound } from './NothingFound';
import type { Records } from './records';
import { SearchFrame } from './SearchFrame';
import { type CardSection, SectionCards } from './SectionCards';
import { type Grouping, sectionsOf } from './sections';
import { type Search, useFound } from './useFound';

/** What the customer has chosen to see. */
export interface Filter<T> {
  label: string;
  /** Absent: the bank has filtered already. */
  keeps?(record: T): boolean;
  clear(): void;
}

interface Props<T, Cursor> {
  /** What `useRecords` gives. */
  list: Records<T, Cursor>;
  renderRow(record: T): ReactElement;
  /** Said when the customer has no such records. */
  empty: ComponentProps<typeof Message>;
  /** In place of "Nenhum resultado encontrado". */
  nothingFound?: string;
  nothingFoundPicture?: ReactNode;
  grouping?: Grouping<T>;
  search?: Search<T>;
  /** While there is one, and during a search, further pages come only when the customer asks. */
  filter?: Filter<T>;
  /** Which records belong here at all: those of a tab, those not archived. With none left the list is empty. */
  belongs?(record: T, isSearching: boolean): boolean;
  /** So many further pages are asked for unbidden while the list would be empty. */
  automaticPages?: number;
  more?: MoreTexts<Cursor>;
  /** Tells the customer what went wrong. */
  why?(error: Error): string;
  /** Beside the title of the first section that shows. */
  action?: CardSection<T>['action'];
  /** In the search field, at its end: the button that opens the filters. */
  searchSuffix?: ReactNode;
  /** Stays above the list in every state: tabs, chips, months. */
  tools?: ReactNode;
  /** In place of the plain heading with the section's title. */
  renderHeading?(section: CardSection<T>): ReactElement;
  /** Scroll with the list. A function is told what is searched for. */
  header?: ReactNode | ((term: string) => ReactNode);
  footer?: ReactNode | ((term: string) => ReactNode);
}

/**
 * The records of `defineRecords` as cards under headings, with search, filter and further pages.
 * Loading, failed, empty and nothing found each have their look. It scrolls by itself and brings the screen's margins along.
 */
export function RecordList<T, Cursor>(props: Props<T, Cursor>) {
  const { records, error, reload } = props.list;
  return (
    <SearchFrame search={props.search} suffix={props.searchSuffix} tools={props.tools}>
      {(term, clear) => (
        <Loaded query={{ data: records, error, refetch: reload }} shapes={3} isList why={props.why}>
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
  const isFilling = useFurtherPages(list, isBare && !isNarrowed, props.automaticPages);

  const withoutRows = isNarrowed ? (
    <NothingFound
      title={props.nothingFound}
      picture={props.nothingFoundPicture}
      term={term}
      filter={filter?.label}
      onClear={filter && !isSearching ? filter.clear : props.clearTerm}
    />
  ) : (
    <Message {...props.empty} />
  );

  // While a page is on its way or has failed, "you have none" could be untrue.
  if (isBare && !isNarrowed && (isFilling || list.isLoadingMore || list.error)) {
    const refetch = list.hasMoreFailed ? list.loadMore : list.reload;
    return (
      <Loaded
        query={{ data: undefined, error: list.isLoadingMore ? null : list.error, refetch }}
        shapes={3}
        isList
        why={props.why}
      >
        {() => null}
      </Loaded>
    );
  }
  return (
    <SectionCards
      // Another question has its answer at the top, wherever the former one was scrolled to.
      key={`${filter?.label}/${term}`}
      sections={action && !isBare ? [{ ...sections[0], action }, ...sections.slice(1)] : sections}
      keyExtractor={list.idOf}
      renderRow={props.renderRow}
      renderHeading={props.renderHeading}
      onRefresh={list.reload}
      onEndReached={isNarrowed || isBare || list.next === undefined ? undefined : (list.reachEnd ?? list.loadMore)}
      header={
        <>
          {typeof props.header === 'function' ? props.header(term) : props.header}
          {list.error && !list.hasMoreFailed && (
            <Message
              title={inLanguage('Não foi possível atualizar', 'This could not be updated')}
              text={why(list.error)}
              action={{ label: tryAgain(), onPress: () => void list.reload() }}
            />
          )}
        </>
      }
      footer={
        <>
          {isBare && withoutRows}
          <MoreRecords list={list} {...more} />
          {typeof props.footer === 'function' ? props.footer(term) : props.footer}
        </>
      }
    />
  );
}

/** Asks for further pages while there is nothing to show, a limited number of times. Tells whether it is about to. */
function useFurtherPages(list: Records<any>, isBare: boolean, limit = 0): boolean {
  const [asked, setAsked] = useState(0);
  const isDue = isBare && asked < limit && list.next !== undefined && !list.isLoadingMore && !list.error;
  const { loadMore } = list;
  useEffect(() => {
    if (!isDue) return;
    loadMore();
    setAsked((count) => count + 1);
  }, [isDue, loadMore]);
  return isDue;
}
