import { getFirstNewsTextByTitle, parsePublished } from '@/core/publisher';
import { useAnswer } from '@/core/query';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import { type Entry, useEntries } from '@/journeys/entries';
import { keepPreference } from '@/journeys/task/keep-choice';
import { quickAccessOptions } from './options';

const PREFERENCE = 'favorites';
export const MOST_FAVOURITES = 5;
const AT_FIRST = 4;

/** The shortcuts that the customer has chosen. Undefined before the first choice. */
const chosen = scopedStore('customer', () => ({ ids: KovUser.account?.preferences?.[PREFERENCE] as string[] | undefined }));

export const useHasChosen = () => chosen().ids !== undefined;

/** Ids of the shortcuts that the bank suggests to companies. */
async function findCompanyQuickAccess(): Promise<string[]> {
  const ids = parsePublished<unknown>(
    await getFirstNewsTextByTitle({ titulo: 'qel-pj-quickaccess', localizacao: 7, diretorio: 500697 }),
    [],
  );
  return Array.isArray(ids) ? ids : [];
}

/** All options for this customer, with the chosen ones first. */
export function useFavourites(): { favourites: Entry[]; others: Entry[]; isSettled: boolean } {
  const options = useEntries(quickAccessOptions);
  const published = useAnswer(findCompanyQuickAccess, undefined, { enabled: KovUser.isPJ() });
  const find = (ids: string[] = []) => ids.flatMap((id) => options.find((option) => option.id === id) ?? []);
  const { ids } = chosen();
  const first = [...new Set([...find(published.data), ...options])].slice(0, AT_FIRST);
  const favourites = ids ? find(ids) : first;
  const isSettled = ids !== undefined || !published.isLoading;
  return { favourites, others: options.filter((option) => !favourites.includes(option)), isSettled };
}

/** False if the phone couldn't store the choice. */
export async function keepFavourites(ids: string[]): Promise<boolean> {
  const isKept = await keepPreference(PREFERENCE, ids);
  if (isKept) chosen.setState({ ids });
  return isKept;
}
