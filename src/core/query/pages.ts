import { replaceEqualDeep, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { askUntilCurrent, type Harmless, nameOf } from './answers';
import { queryClient } from './client';
import { renewSoon } from './freshness';
import { isOld, Kept, type Pages } from './kept';
import { useVisit } from './useVisit';

export interface Page<T, Cursor> {
  records: T[];
  /** Identifies the next page: a month, a number or a key. Absent on the last page. */
  next?: Cursor;
  /** Why the bank has left something out, such as a month. Customers read it with the rest. */
  refusal?: Error;
}

/** Loads one page of a list. It is called without a cursor for the first page. */
type PageQuestion<Params, P extends Page<unknown, Cursor>, Cursor> = (
  params: Params,
  cursor: Cursor | undefined,
) => Promise<P> & Harmless;

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/**
 * Where the page after these begins. Some servers repeat the last page for ever, or return to an earlier one (`asked`), so the list
 * has ended then, too.
 */
function nextAfter<Cursor>(pages: Page<unknown, Cursor>[], asked: unknown[]): Cursor | undefined {
  const [former, last] = [pages.at(-2), pages.at(-1)];
  const isRepeated =
    last?.records.length !== 0 &&
    last?.records.length === former?.records.length &&
    last?.records.every((record, place) => isSame(record, former?.records[place]));
  return isRepeated || asked.some((cursor) => isSame(cursor, last?.next)) ? undefined : last?.next;
}

/** Loads one page after the other until `find` returns something. Returns undefined after the last page. */
export async function findInPages<P extends Page<unknown, Cursor>, Cursor, Found>(
  loadPage: (cursor: Cursor | undefined) => Promise<P>,
  find: (page: P) => Found | Promise<Found>,
): Promise<Found | undefined> {
  const pages: P[] = [];
  const asked: (Cursor | undefined)[] = [];
  let next: Cursor | undefined;
  do {
    asked.push(next);
    const page = await loadPage(next);
    const found = await find(page);
    if (found !== undefined) return found;
    pages.push(page);
    next = nextAfter(pages, asked);
  } while (next !== undefined);
}

/** For lists that are only useful as a whole, for example to add up their amounts. */
export async function allPages<P extends Page<unknown, Cursor>, Cursor>(
  loadPage: (cursor: Cursor | undefined) => Promise<P>,
): Promise<P[]> {
  const pages: P[] = [];
  await findInPages(loadPage, (page) => void pages.push(page));
  return pages;
}

const allOf = (question: PageQuestion<any, any, any>) => ({ queryKey: [nameOf(question)] });

/** Lists whose first page hasn't changed since the last request, and lists that the customer is reloading. */
const unchanged = new Set<string>();
const wantedAnew = new Set<string>();

function queryOf<Params, P extends Page<unknown, Cursor>, Cursor>(question: PageQuestion<Params, P, Cursor>, params: Params) {
  const queryKey = [nameOf(question), params ?? null];
  const name = JSON.stringify(queryKey);
  return {
    queryKey,
    initialPageParam: null as any,
    getNextPageParam: (_: Kept<P>, pages: Kept<P>[], __: unknown, asked: unknown[]) =>
      nextAfter<Cursor>(
        pages.slice(-2).map(({ answer }) => answer),
        asked,
      ),
    async queryFn({ pageParam }: { pageParam: unknown }): Promise<Kept<P>> {
      const known = queryClient.getQueryData<Pages<P>>(queryKey);
      const place = known ? known.pageParams.findIndex((each) => isSame(each, pageParam)) : -1;
      const former = known?.pages[place];
      // If the first page hasn't changed, the others needn't be loaded again when the customer returns to a long list.
      if (former && place > 0 && !isOld(former) && unchanged.has(name) && !wantedAnew.has(name)) return former;
      const page = await askUntilCurrent(() => question(params, (pageParam ?? undefined) as Cursor | undefined));
      const tellsNothingNew = former && replaceEqualDeep(former.answer, page.answer) === former.answer;
      if (place <= 0) unchanged[tellsNothingNew ? 'add' : 'delete'](name);
      return page;
    },
  };
}

/** Like `prefetchAnswer`, for the first page of a list. */
export const prefetchPages = <Params, P extends Page<unknown, Cursor>, Cursor>(
  question: PageQuestion<Params, P, Cursor>,
  params: Params,
): Promise<void> => queryClient.prefetchInfiniteQuery(queryOf(question, params));

/** Like `useAnswer`, for a list that the bank sends page by page. */
export function usePages<Params, P extends Page<unknown, Cursor>, Cursor>(
  question: PageQuestion<Params, P, Cursor>,
  params: Params,
) {
  const query = queryOf(question, params);
  const { isTurn, mayShow } = useVisit();
  const list = useInfiniteQuery(
    {
      ...query,
      enabled: isTurn,
      select: ({ pages }): P[] | undefined => (pages.every(mayShow) ? pages.map(({ answer }) => answer) : undefined),
    },
    queryClient,
  );

  // Keep only the first page for the next visit. Otherwise every page that was loaded now would be requested again.
  const name = JSON.stringify(query.queryKey);
  useEffect(
    () => () => {
      const queryKey = JSON.parse(name);
      queryClient.setQueriesData<Pages<P>>(
        { queryKey, exact: true, type: 'inactive' },
        (kept) => kept && { pages: kept.pages.slice(0, 1), pageParams: kept.pageParams.slice(0, 1) },
        // The first page keeps its age. Otherwise whoever returns at once would see the old list again.
        { updatedAt: queryClient.getQueryState(queryKey)?.dataUpdatedAt },
      );
    },
    [name],
  );

  const { isRefetchError, fetchNextPage, refetch } = list;
  return {
    list,
    /** A loaded page would hide that those before it couldn't be reloaded, so they are requested again. */
    async loadNext() {
      await fetchNextPage({ cancelRefetch: false });
      if (isRefetchError) await refetch({ cancelRefetch: false });
    },
    /** For pull to refresh. */
    async reload() {
      wantedAnew.add(name);
      await refetch().finally(() => wantedAnew.delete(name));
    },
  };
}

/** Changes the pages of all lists of this kind immediately. Requests under way are cancelled, because they may be older. */
export function changePages<P extends Page<unknown, Cursor>, Cursor>(
  question: PageQuestion<any, P, Cursor>,
  change: (page: P) => P,
): void {
  void queryClient.cancelQueries(allOf(question));
  queryClient.setQueriesData<Pages<P>>(
    allOf(question),
    (data) => data && { ...data, pages: data.pages.map(({ answer, asOf }) => new Kept(change(answer), asOf)) },
  );
  renewSoon();
}
