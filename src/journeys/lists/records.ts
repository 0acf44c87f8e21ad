import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { allPages, changePages, type Page, usePages } from '@/core/query';
import { isRefusedQuestion } from '../task/refused';

interface Source<T, Params, Cursor> {
  idOf(record: T): string;
  /** Called without a cursor for the first page. */
  loadPage(params: Params, cursor: Cursor | undefined): Promise<Page<T, Cursor>>;
}

export interface Records<T, Cursor = unknown> {
  /** All records loaded so far, without duplicates. Undefined until the first page has arrived. */
  records: T[] | undefined;
  idOf(record: T): string;
  /** Why the last request failed. Records that have already been loaded are kept. */
  error: Error | null;
  /** Why the bank has left something out of what has been loaded. */
  refusal?: Error;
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

/**
 * Declares a list that the bank sends page by page. Each value of `params`, such as a month or filter, has its own records. They
 * are reloaded like all answers (see `useAnswer`).
 */
export const defineRecords = <T, Params = void, Cursor = never>(source: Source<T, Params, Cursor>) => ({
  ...source,
  /** Changes a record on the screen immediately, without asking the bank. */
  update: (id: string, change: (record: T) => T) =>
    changePages(source.loadPage, (page) => ({
      ...page,
      records: page.records.map((record) => (source.idOf(record) === id ? change(record) : record)),
    })),
});

/** For `catch`, if a list consists of months: customers can read the others although the bank refuses one, for example without entries. */
export function refusedPart(refusal: Error) {
  if (!isRefusedQuestion(refusal)) throw refusal;
  return { records: [], refusal };
}

/** The records of all pages, for example to add up their amounts. */
export const allRecords = async <T, Params, Cursor>(
  { loadPage, idOf }: Source<T, Params, Cursor>,
  params: Params,
): Promise<T[]> => uniqueRecords(await allPages((cursor: Cursor | undefined) => loadPage(params, cursor)), idOf);

/** Loads the records of a list, for use with `RecordList` or a custom design. */
export function useRecords<T, Params, Cursor>(
  { loadPage, idOf }: Source<T, Params, Cursor>,
  ...[params]: NoInfer<undefined extends Params ? [Params?] : [Params]>
): Records<T, Cursor> {
  const { list, loadNext, reload } = usePages(loadPage, params as Params);
  const { data: pages, error, isFetching, isFetchingNextPage, isFetchNextPageError, hasNextPage } = list;
  const read = useRef<Read<T>>({ pages: [], byId: new Map() });
  const records = useMemo(() => pages && uniqueRecords(pages, idOf, read.current), [pages, idOf]);
  const next = hasNextPage ? pages?.at(-1)?.next : undefined;

  const key = JSON.stringify(params ?? null);
  const [moreOf, wantMoreOf] = useState<string>();
  const wantsMore = moreOf === key && next !== undefined;
  const hasMoreFailed = isFetchNextPageError && !isFetching;
  const failedOf = useRef<string>(undefined);
  const load = useEffectEvent(() => void loadNext());
  useEffect(() => {
    if (moreOf === undefined || isFetching) return;
    failedOf.current = undefined;
    if (wantsMore) load();
    wantMoreOf(undefined);
  }, [moreOf, wantsMore, isFetching]);
  // A page that has failed follows as soon as the list could be reloaded, for example because the connection is back.
  useEffect(() => {
    if (hasMoreFailed) failedOf.current = key;
    else if (failedOf.current === key && !isFetching && !error) wantMoreOf(key);
  }, [hasMoreFailed, isFetching, error, key]);

  return {
    records,
    idOf,
    error: isFetching ? null : error,
    refusal: pages?.find(({ refusal }) => refusal)?.refusal,
    hasMoreFailed,
    next,
    isLoadingMore: isFetchingNextPage || wantsMore,
    loadMore: () => wantMoreOf(key),
    reload,
  };
}

interface Read<T> {
  pages: { records: T[] }[];
  byId: Map<string, T>;
}

/**
 * If the list grows between two requests, pages overlap. A duplicate keeps its first position, with the newest data. Pages that
 * have been `read` before aren't read again, which would take longer with each further page.
 */
function uniqueRecords<T>(
  pages: Read<T>['pages'],
  idOf: (record: T) => string,
  read: Read<T> = { pages: [], byId: new Map() },
): T[] {
  if (read.pages.some((page, place) => page !== pages[place])) Object.assign(read, { pages: [], byId: new Map() });
  for (const { records } of pages.slice(read.pages.length)) for (const record of records) read.byId.set(idOf(record), record);
  read.pages = pages;
  return [...read.byId.values()];
}

/** Lets `RecordList` show records that the screen already has from `useAnswer`. */
export const inOnePage = <T>(
  query: { error: Error | null; reloadError: Error | null; isFetching: boolean; refetch(): Promise<unknown> },
  records: T[] | undefined,
  idOf: (record: T) => string,
): Records<T, never> => ({
  records,
  idOf,
  error: query.isFetching ? null : (query.error ?? query.reloadError),
  hasMoreFailed: false,
  next: undefined,
  isLoadingMore: false,
  loadMore() {},
  reload: () => query.refetch(),
});
