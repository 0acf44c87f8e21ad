import { create } from 'zustand';
import { emptyOnCustomerChange } from '@/core/user';

/** Who the data belongs to: the phone, a customer or a single login. */
export type Scope = 'device' | 'customer' | 'session';

/**
 * State that several screens share. When the customer or account changes, it is reset before the next screen is drawn, unless its
 * scope is `device`.
 */
export function scopedStore<T>(scope: Scope, initial: () => T) {
  const store = create<T>()(initial);
  if (scope !== 'device') emptyOnCustomerChange(() => store.setState(initial(), true));
  return store;
}
