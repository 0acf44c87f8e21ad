import { type InfiniteData, replaceEqualDeep, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { type Harmless, isOld, Kept, keepEqual, nameOf, put } from './answers';
import { queryClient } from './client';
import { freshFor, renewSoon } from './freshness';
import { useVisit } from './useVisit';

/** Loads one page of a list. It is called without a cursor for the first page. */
export type PageQuestion<Params, Page extends { next?: Cursor }, Cursor> = (
  params: Params,
  cursor: Cursor | undefined,
) => Promise<Page> & Harmless;

type Pages<Page> = InfiniteData<Kept<Page>, unknown>;

const allOf = (question: PageQuestion<any, any, any>) => ({ queryKey: [nameOf(question)] });

/** Lists whose first page hasn't changed since the last request, and lists that the customer is reloading. */
const unchanged = new Set<string>();
const wantedAnew = new Set<string>();

function queryOf<Params, Page extends { next?: Cursor }, Cursor>(question: PageQuestion<Params, Page, Cursor>, params: Params) {
  const queryKey = [nameOf(question), params ?? null];
  const name = JSON.stringify(queryKey);
  return {
    queryKey,
    initialPageParam: null as any,
    getNextPageParam: ({ answer }: Kept<Page>) => answer.next,
    async queryFn({ pageParam }: { pageParam: unknown }): Promise<Kept<Page>> {
      const known = queryClient.getQueryData<Pages<Page>>(queryKey);
      const place = known ? known.pageParams.findIndex((each) => JSON.stringify(each) === JSON.stringify(pageParam)) : -1;
      const former = known?.pages[place];
      // If the first page hasn't changed, the others needn't be loaded again when the customer returns to a long list.
      if (former && place > 0 && !isOld(former) && unchanged.has(name) && !wantedAnew.has(name)) return former;
      const page = await put(() => question(params, (pageParam ?? undefined) as Cursor | undefined));
      const tellsNothingNew = former && replaceEqualDeep(former.answer, page.answer) === former.answer;
      if (place <= 0) unchanged[tellsNothingNew ? 'add' : 'delete'](name);
      return page;
    },
    staleTime: (query: { state: { data?: Pages<Page>; dataUpdatedAt: number } }) =>
      freshFor(query, query.state.data?.pages.some(isOld) ?? false),
    structuralSharing: keepEqual,
    refetchOnWindowFocus: true,
  };
}

/** Like `prefetchAnswer`, for the first page of a list. */
export const prefetchPages = <Params, Page extends { next?: Cursor }, Cursor>(
  question: PageQuestion<Params, Page, Cursor>,
  params: Params,
): Promise<void> => queryClient.prefetchInfiniteQuery(queryOf(question, params));

/** Like `useAnswer`, for a list that the bank sends page by page. */
export function usePages<Params, Page extends { next?: Cursor }, Cursor>(
  question: PageQuestion<Params, Page, Cursor>,
  params: Params,
) {
  const query = queryOf(question, params);
  const { isTurn, mayShow } = useVisit();
  const list = useInfiniteQuery(
    {
      ...query,
      enabled: isTurn,
      select: ({ pages }): Page[] | undefined => (pages.every(mayShow) ? pages.map(({ answer }) => answer) : undefined),
    },
    queryClient,
  );

  // Keep only the first page for the next visit. Otherwise every page that was loaded now would be requested again.
  const name = JSON.stringify(query.queryKey);
  useEffect(
    () => () => {
      const queryKey = JSON.parse(name);
      queryClient.setQueriesData<Pages<Page>>(
        { queryKey, exact: true, type: 'inactive' },
        (kept) => kept && { pages: kept.pages.slice(0, 1), pageParams: kept.pageParams.slice(0, 1) },
        // It's still as old as before. Otherwise whoever returns at once would see the old list again.
        { updatedAt: queryClient.getQueryState(queryKey)?.dataUpdatedAt },
      );
    },
    [name],
  );

  return {
    list,
    /** For pull to refresh. */
    async reload() {
      wantedAnew.add(name);
      await list.refetch().finally(() => wantedAnew.delete(name));
    },
  };
}

/** Changes the pages of all lists of this kind immediately. Requests under way are cancelled, because they may be older. */
export function changePages<Page extends { next?: Cursor }, Cursor>(
  question: PageQuestion<any, Page, Cursor>,
  change: (page: Page) => Page,
): void {
  void queryClient.cancelQueries(allOf(question));
  queryClient.setQueriesData<Pages<Page>>(
    allOf(question),
    (data) => data && { ...data, pages: data.pages.map(({ answer, asOf }) => new Kept(change(answer), asOf)) },
  );
  renewSoon();
}
