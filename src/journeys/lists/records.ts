import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { JUST_NOW, queryClient, TELLS_MONEY } from '@/core/query';

export interface Page<T, Cursor> {
  records: T[];
  /** Where the following page starts: a month, a number, a continuation key. Absent on the last page. */
  next?: Cursor;
}

interface Source<T, Params, Cursor> {
  /** Tells this list from all others, such as "pix/statement". */
  name: string;
  idOf(record: T): string;
  /** The first page is asked for without a cursor. */
  loadPage(params: Params, cursor: Cursor | undefined): Promise<Page<T, Cursor>>;
  /** Nothing is kept for the next visit, which would show it until the bank has answered. */
  isForgotten?: boolean;
  /** An order that moves money changes it. */
  tellsMoney?: boolean;
  /** The screen asks for it before it is drawn, by `askForRecords`, and then not once more. */
  isAskedAhead?: boolean;
}

/** What a screen knows of a list at one moment. */
export interface Records<T, Cursor = unknown> {
  /** All that is loaded, each record once. Absent until the first page has come. */
  records: T[] | undefined;
  idOf(record: T): string;
  /** Why the last load failed. What was loaded before stays. */
  error: Error | null;
  /** It was a further page that failed. */
  hasMoreFailed: boolean;
  /** Where the following page starts, if there is one. */
  next: Cursor | undefined;
  isLoadingMore: boolean;
  /** One page at a time: asked for during a load, it follows that load. */
  loadMore(): void;
  /** In place of `loadMore` where the customer has only scrolled to the end. */
  reachEnd?(): void;
  reload(): Promise<unknown>;
}

type Pages<T, Cursor> = InfiniteData<Page<T, Cursor>, Cursor | null>;

const keyOf = (name: string) => ['records', name];

/** An answer on its way may be older than what has just happened, so it is given up. */
async function reload(which: { queryKey: unknown[] }) {
  await queryClient.cancelQueries(which);
  await queryClient.invalidateQueries(which);
}

/**
 * A list that the bank gives page by page. Each set of `params` (plain data: a month, a filter) has its own records.
 * Like all in the query client they go when the customer or the account changes, and late answers are dropped.
 */
export function defineRecords<T, Params = void, Cursor = never>(source: Source<T, Params, Cursor>) {
  const all = { queryKey: keyOf(source.name) };

  /** Shows at once what an action has made of a record. */
  function update(id: string, change: (record: T) => T) {
    const changed = (page: Page<T, Cursor>) => ({
      ...page,
      records: page.records.map((record) => (source.idOf(record) === id ? change(record) : record)),
    });
    queryClient.setQueriesData<Pages<T, Cursor>>(all, (data) => data && { ...data, pages: data.pages.map(changed) });
    if (queryClient.isFetching(all)) void reload(all);
  }

  return { ...source, update, reload: () => reload(all) };
}

function queryOf<T, Params, Cursor>(
  { name, loadPage, isForgotten, tellsMoney, isAskedAhead }: Source<T, Params, Cursor>,
  params?: Params,
) {
  return {
    queryKey: [...keyOf(name), params ?? null],
    initialPageParam: null as Cursor | null,
    queryFn: ({ pageParam }: { pageParam?: unknown }) =>
      loadPage(params as Params, (pageParam ?? undefined) as Cursor | undefined),
    getNextPageParam: (page: Page<T, Cursor>) => page.next,
    ...(isForgotten && { gcTime: 0 }),
    ...(tellsMoney && { meta: TELLS_MONEY }),
    ...(isAskedAhead && { staleTime: JUST_NOW }),
  };
}

export const askForRecords = <T, Params, Cursor>(source: Source<T, Params, Cursor>, params?: Params) =>
  queryClient.prefetchInfiniteQuery(queryOf(source, params));

/** The records of a list, for `RecordList` or for a look of the screen's own. */
export function useRecords<T, Params, Cursor>(
  source: Source<T, Params, Cursor>,
  ...[params]: NoInfer<undefined extends Params ? [Params?] : [Params]>
): Records<T, Cursor> {
  const { idOf } = source;
  const query = queryOf(source, params);
  const { queryKey } = query;
  const { data, error, isFetching, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = useInfiniteQuery(
    query,
    queryClient,
  );
  const records = useMemo(() => data && uniqueRecords(data.pages, idOf), [data, idOf]);
  const next = data?.pages.at(-1)?.next;

  const key = JSON.stringify(queryKey);
  const [moreOf, wantMoreOf] = useState<string>();
  const wantsMore = moreOf === key && next !== undefined;
  useEffect(() => {
    if (moreOf === undefined || isFetching) return;
    if (wantsMore) void fetchNextPage({ cancelRefetch: false });
    wantMoreOf(undefined);
  }, [moreOf, wantsMore, isFetching, fetchNextPage]);

  // The next visit starts at the top, and shouldn't have to ask again for every page that this one has scrolled through.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key stands for the query
  useEffect(
    () => () => {
      queryClient.setQueriesData<Pages<T, Cursor>>(
        { queryKey, exact: true, type: 'inactive' },
        (kept) => kept && { pages: kept.pages.slice(0, 1), pageParams: kept.pageParams.slice(0, 1) },
      );
    },
    [key],
  );

  return {
    records,
    idOf,
    error: isFetching ? null : error,
    hasMoreFailed: isFetchNextPageError && !isFetching,
    next,
    isLoadingMore: isFetchingNextPage || wantsMore,
    loadMore: () => wantMoreOf(key),
    reload: () => reload({ queryKey }),
  };
}

/** Pages overlap when the list has grown between two requests. A record keeps its first place and shows its newest state. */
function uniqueRecords<T>(pages: { records: T[] }[], idOf: (record: T) => string): T[] {
  const byId = new Map<string, T>();
  for (const page of pages) for (const record of page.records) byId.set(idOf(record), record);
  return [...byId.values()];
}

/** For `RecordList`: records that are part of one larger answer, which the screen has from `useQuery`. */
export const inOnePage = <T>(
  query: { error: Error | null; isFetching: boolean; refetch(): Promise<unknown> },
  records: T[] | undefined,
  idOf: (record: T) => string,
): Records<T, never> => ({
  records,
  idOf,
  error: query.isFetching ? null : query.error,
  hasMoreFailed: false,
  next: undefined,
  isLoadingMore: false,
  loadMore() {},
  reload: () => query.refetch(),
});
