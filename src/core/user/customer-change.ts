import { callEach } from '@/core/events';
import type { ClientRecord } from '@/core/records';

type Observer = (client?: ClientRecord) => void;

const stores = new Set<() => void>();
const observers = new Map<string, Observer>();

/** For stores and caches. They are emptied before any observer runs, so observers never see old data. */
export function emptyOnCustomerChange(empty: () => void) {
  stores.add(empty);
}

/**
 * Runs at login, logout and change of account, before the next screen is drawn. Registering the same id again replaces the
 * callback. Returns a function that removes it.
 */
export function addUpdateCurrentClientObserver(id: string, callback: Observer): () => void {
  observers.set(id, callback);
  return () => {
    if (observers.get(id) === callback) observers.delete(id);
  };
}

export function announceCustomer(client?: ClientRecord) {
  callEach('Emptying stores', stores);
  callEach(
    'Change of customer',
    [...observers.values()].map((observer) => () => observer(client)),
  );
}
