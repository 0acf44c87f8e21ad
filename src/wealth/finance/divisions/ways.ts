/*
 * Opens the screens for dividing an entry and for viewing its parts, recording the click first,
 * and finds the way back once the entry may be gone.
 */
import type { Navigation } from '@/core/navigation';
import { type EntryKey, inRequest } from '../entries/entry';
import { leave } from '../shared/leave';
import { financeClick } from '../shared/tracking';

export function divide(entry: EntryKey, navigation: Navigation) {
  financeClick('DIVISAO||DIVIDIR_LANCAMENTO');
  navigation.navigate('TransactionDivision', inRequest(entry));
}

export function openDivisions(divided: EntryKey, navigation: Navigation) {
  financeClick('DIVISAO||VER_DIVISOES');
  navigation.navigate('TransactionDivisionDetail', inRequest(divided));
}

const OF_ONE_ENTRY = ['Details', 'TransactionDivision', 'TransactionDivisionDetail'];

/** Closes all screens about this entry, because it may no longer exist. */
export function backToList(navigation: Navigation) {
  const { routes } = navigation.getState();
  const list = routes.findLastIndex(({ name }) => !OF_ONE_ENTRY.includes(name));
  // With a list, Details and TransactionDivisionDetail open, list is 0 and two screens are popped.
  // If no other screen is found, -1 becomes 0 and the first route stays.
  const above = routes.length - 1 - Math.max(list, 0);
  if (above > 0) navigation.pop(above);
  else leave(navigation);
}
