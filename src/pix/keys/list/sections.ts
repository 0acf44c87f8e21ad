import { sectionsOf } from '@/journeys/lists/sections';
import { setAccountData } from '../accounts';
import { GENERAL_TEXTS } from '../constants';
import type { KeyRecord } from '../operations';
import { defineStatusKey, type Group, stateOf } from '../status';

/** Keys with an unknown state belong to no group. */
export const keysIn = (keys: KeyRecord[], ...groups: Group[]) =>
  keys.filter((key) => stateOf(key) && groups.includes(defineStatusKey(key).group));

function titleOf(key: KeyRecord) {
  const { accountName, accountNumberWithDigit, accountCode } = setAccountData(key);
  const title = `${accountName} ${accountNumberWithDigit}`;
  return accountCode > 0 ? `${title} • ${GENERAL_TEXTS.VARIATION_PREFIX_LABEL} ${accountCode}` : title;
}

/** One section per account, in the order of the keys. */
const byAccount = (keys: KeyRecord[]) => sectionsOf(keys, { keyOf: titleOf, titleOf });

/** Within an account the newest keys come first, but the account with the newest key comes last. */
export const createKeySectionListPF = (keys: KeyRecord[]) => byAccount(keysIn(keys, 'active', 'pending').reverse()).reverse();

/** Companies may have many keys, so they only see one group at a time. */
export const createKeySectionListPJ = (keys: KeyRecord[], group: Group) =>
  byAccount(keysIn(keys, group)).sort((one, other) => one.key.localeCompare(other.key));

export const createExcludedSections = (keys: KeyRecord[]) => byAccount([...keys].reverse());
