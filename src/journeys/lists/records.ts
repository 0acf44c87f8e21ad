import { type InfiniteData, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { JUST_NOW, queryClient, TELLS_MONEY } from '@/core/query';

export interface Page<T, Cursor> {
  records: T[];
  /** Identifies the next page: a month, a number or a key. Absent on the last page. */
  next?: Cursor;
}

interface Source<T, Params, Cursor> {
  /** A unique name for the list, such as "pix/statement". */
  name: string;
  idOf(record: T): string;
  /** Called without a cursor for the first page. */
  loadPage(params: Params, cursor: Cursor | undefined): Promise<Page<T, Cursor>>;
  /** Set it if the list must not be cached: a cached list would be visible until the bank has answered. */
  isForgotten?: boolean;
  /** Reload the list after every order that moves money. */
  tellsMoney?: boolean;
  /** Set it if the screen calls `askForRecords` before it is drawn, so that the list isn't requested twice. */
  isAskedAhead?: boolean;
}

export interface Records<T, Cursor = unknown> {
  /** All records loaded so far, without duplicates. Undefined until the first page has arrived. */
  records: T[] | undefined;
  idOf(record: T): string;
  /** Why the last request failed. Records that have already been loaded are kept. */
  error: Error | null;
  /** The first page is there, but a further one failed. */
  hasMoreFailed: boolean;
  /** The cursor of the next page. Undefined on the last page. */
  next: Cursor | undefined;
  isLoadingMore: boolean;
  /** Loads the next page. If a request is under way, it follows after that. */
  loadMore(): void;
  /** Called instead of `loadMore` when the customer has merely scrolled to the end. */
  reachEnd?(): void;
  reload(): Promise<unknown>;
}

type Pages<T, Cursor> = InfiniteData<Page<T, Cursor>, Cursor | null>;

const keyOf = (name: string) => ['records', name];

/** Cancel requests that are under way: their answers may be older than the latest change. */
async function reload(which: { queryKey: unknown[] }) {
  await queryClient.cancelQueries(which);
  await queryClient.invalidateQueries(which);
}

/**
 * Declares a list that the bank sends page by page. Each value of `params`, such as a month or filter, has its own records. They
 * are cleared when the customer or account changes.
 */
export function defineRecords<T, Params = void, Cursor = never>(source: Source<T, Params, Cursor>) {
  const all = { queryKey: keyOf(source.name) };

  /** Changes a record on the screen immediately, without asking the bank. */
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

/** Loads the records of a list, for use with `RecordList` or a custom design. */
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

  // Keep only the first page for the next visit. Otherwise every page that was loaded now would be requested again.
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

/** If the list grows between two requests, pages overlap. A duplicate keeps its first position, with the newest data. */
function uniqueRecords<T>(pages: { records: T[] }[], idOf: (record: T) => string): T[] {
  const byId = new Map<string, T>();
  for (const page of pages) for (const record of page.records) byId.set(idOf(record), record);
  return [...byId.values()];
}

/** Lets `RecordList` show records that the screen already has from a `useQuery`. */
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
