import { changeAnswer, useAnswer } from '@/core/query';
import { PreferencesPersistenceAS } from '@/core/storage';
import { KovUser } from '@/core/user';

// The two versions of the statement have different names for the sort orders, and either may be stored.

export type Ordering = 'default' | 'descending';
export const ORDER = { MOST_RECENT: 'mais recentes', OLDEST: 'mais antigos' } as const;
export type SortOrder = (typeof ORDER)[keyof typeof ORDER];

export const orderOf = (stored?: string): SortOrder =>
  stored === 'default' || stored === ORDER.OLDEST ? ORDER.OLDEST : ORDER.MOST_RECENT;
export const orderingOf = (order: SortOrder): Ordering => (order === ORDER.OLDEST ? 'default' : 'descending');

const KEY = '@PREFERENCES_STORE_ORDERING';

const findOrder = async () => orderOf(await PreferencesPersistenceAS.getOrderingExtract(KovUser.mci, KEY).catch(() => undefined));

/** The customer's preferred sort order. Undefined until it has been read from the phone. */
export const useOrder = (): SortOrder | undefined => useAnswer(findOrder).data;

/** Applies immediately. If the phone can't store it, it applies until the logout. */
export function keepOrder(words: SortOrder | Ordering): void {
  changeAnswer(findOrder, undefined, () => orderOf(words));
  PreferencesPersistenceAS.setOrderingExtract(words, KEY, KovUser.mci).catch(() => {});
}
