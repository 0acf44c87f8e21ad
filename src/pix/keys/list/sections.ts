import { sectionsOf } from '@/journeys/lists/sections';
import { setAccountData } from '../accounts';
import { GENERAL_TEXTS } from '../constants';
import type { KeyRecord } from '../operations';
import { defineStatusKey, type Group, stateOf } from '../status';

/** A key in a state that this application doesn't know is in no group. */
export const keysIn = (keys: KeyRecord[], ...groups: Group[]) =>
  keys.filter((key) => stateOf(key) && groups.includes(defineStatusKey(key).group));

function titleOf(key: KeyRecord) {
  const { accountName, accountNumberWithDigit, accountCode } = setAccountData(key);
  const title = `${accountName} ${accountNumberWithDigit}`;
  return accountCode > 0 ? `${title} • ${GENERAL_TEXTS.VARIATION_PREFIX_LABEL} ${accountCode}` : title;
}

/** A section for each account, in the order in which the keys name them. */
const byAccount = (keys: KeyRecord[]) => sectionsOf(keys, { keyOf: titleOf, titleOf });

/** A person's newest keys stand first in their account, and the account of the newest key last. */
export const createKeySectionListPF = (keys: KeyRecord[]) => byAccount(keysIn(keys, 'active', 'pending').reverse()).reverse();

/** A company has many keys, and sees one group at a time. */
export const createKeySectionListPJ = (keys: KeyRecord[], group: Group) =>
  byAccount(keysIn(keys, group)).sort((one, other) => one.key.localeCompare(other.key));

export const createExcludedSections = (keys: KeyRecord[]) => byAccount([...keys].reverse());
