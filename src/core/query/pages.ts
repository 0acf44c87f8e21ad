import { type InfiniteData, replaceEqualDeep, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { isOld, Kept, keepEqual, nameOf, put } from './answers';
import { queryClient } from './client';
import { A_MOMENT, renewSoon } from './freshness';
import { useVisit } from './useVisit';

/** Asks for one page of a list. The first one is asked for without a cursor. */
export type PageQuestion<Params, Page extends { next?: Cursor }, Cursor> = (
  params: Params,
  cursor: Cursor | undefined,
) => Promise<Page>;

type Pages<Page> = InfiniteData<Kept<Page>, unknown>;

const allOf = (question: PageQuestion<any, any, any>) => ({ queryKey: [nameOf(question)] });

/** The lists whose beginning told nothing new when it was last asked for, and those that the customer wants to see anew. */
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
      // Whoever comes back to a long list needn't wait for all of it where its beginning is as it was.
      if (former && place > 0 && !isOld(former) && unchanged.has(name) && !wantedAnew.has(name)) return former;
      const page = await put(() => question(params, (pageParam ?? undefined) as Cursor | undefined));
      const tellsNothingNew = former && replaceEqualDeep(former.answer, page.answer) === former.answer;
      if (place <= 0) unchanged[tellsNothingNew ? 'add' : 'delete'](name);
      return page;
    },
    staleTime: ({ state }: { state: { data?: Pages<Page> } }) => (state.data?.pages.some(isOld) ? 0 : A_MOMENT),
    structuralSharing: keepEqual,
    refetchOnWindowFocus: true,
  };
}

/** As `prefetchAnswer`, for the first page of a list. */
export const prefetchPages = <Params, Page extends { next?: Cursor }, Cursor>(
  question: PageQuestion<Params, Page, Cursor>,
  params: Params,
): Promise<void> => queryClient.prefetchInfiniteQuery(queryOf(question, params));

/** As `useAnswer`, for a list that the bank gives page by page. */
export function usePages<Params, Page extends { next?: Cursor }, Cursor>(
  question: PageQuestion<Params, Page, Cursor>,
  params: Params,
  { isAnew }: { isAnew?: boolean } = {},
) {
  const query = queryOf(question, params);
  const { isTurn, mayShow } = useVisit({ isAnew });
  const list = useInfiniteQuery(
    {
      ...query,
      enabled: isTurn,
      select: ({ pages }): Page[] | undefined => (pages.every(mayShow) ? pages.map(({ answer }) => answer) : undefined),
    },
    queryClient,
  );

  // The next visit starts at the top, and shouldn't have to ask again for every page that this one has scrolled through.
  const name = JSON.stringify(query.queryKey);
  useEffect(
    () => () => {
      queryClient.setQueriesData<Pages<Page>>(
        { queryKey: JSON.parse(name), exact: true, type: 'inactive' },
        (kept) => kept && { pages: kept.pages.slice(0, 1), pageParams: kept.pageParams.slice(0, 1) },
      );
    },
    [name],
  );

  return {
    list,
    /** For a customer who pulls the list down. */
    async reload() {
      wantedAnew.add(name);
      await list.refetch().finally(() => wantedAnew.delete(name));
    },
  };
}

/** Shows at once, in all lists of this kind, what an operation has made of a page. Answers on their way are older, and given up. */
export function changePages<Page extends { next?: Cursor }, Cursor>(
  question: PageQuestion<any, Page, Cursor>,
  change: (page: Page) => Page,
): void {
  void queryClient.cancelQueries(allOf(question));
  queryClient.setQueriesData<Pages<Page>>(
    allOf(question),
    (data) => data && { ...data, pages: data.pages.map(({ answer, asOf, at }) => new Kept(change(answer), asOf, at)) },
  );
  renewSoon();
}
