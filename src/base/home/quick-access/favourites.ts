/*
 * Keeps which quick access options the customer has chosen and splits the available ones into
 * favourites and the rest. The choice starts from the account's preferences, is held in a store
 * for the customer, and is written to both by `keepFavourites`. Components that use the hooks
 * therefore follow a new choice without reading the account again.
 */
import { AccountManagerPersistenceAS as accounts } from '@/core/accounts';
import { scopedStore } from '@/core/state';
import { KovUser } from '@/core/user';
import { type Entry, useEntries } from '@/journeys/entries';
import { quickAccessOptions } from './options';

const PREFERENCE = 'favorites';
export const MOST_FAVOURITES = 5;
const AT_FIRST = 4;

/** The options that the customer has chosen, in their order. Nothing until then. */
const chosen = scopedStore('customer', () => ({ ids: KovUser.account?.preferences?.[PREFERENCE] as string[] | undefined }));

export const useHasChosen = () => chosen().ids !== undefined;

/** All options of this customer, the favourites first. */
export function useFavourites(): { favourites: Entry[]; others: Entry[] } {
  const options = useEntries(quickAccessOptions);
  // The default only applies while nothing has been chosen. A customer who has removed every
  // favourite has an empty list, which stays empty.
  const { ids = options.slice(0, AT_FIRST).map(({ id }) => id) } = chosen();
  // The order comes from `ids`, not from the options. An id without an option for this customer is
  // left out, so the list can be shorter than what was saved.
  const favourites = ids.flatMap((id) => options.find((option) => option.id === id) ?? []);
  return { favourites, others: options.filter((option) => !favourites.includes(option)) };
}

export function keepFavourites(ids: string[]): void {
  // The store comes first, so that the screen changes without waiting for the account to be saved.
  chosen.setState({ ids });
  if (KovUser.account) void accounts.setPreferenceForAccount(KovUser.account, PREFERENCE, ids);
}
