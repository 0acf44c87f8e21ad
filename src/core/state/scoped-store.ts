import { create } from 'zustand';
import { emptyOnCustomerChange } from '@/core/user';

/** Whose data it is: the phone's, the customer's, or those of one login. */
export type Scope = 'device' | 'customer' | 'session';

/**
 * State that several screens share. What belongs to a customer returns to its initial value
 * when the customer or the account changes, before any screen of the next one.
 */
export function scopedStore<T>(scope: Scope, initial: () => T) {
  const store = create<T>()(initial);
  if (scope !== 'device') emptyOnCustomerChange(() => store.setState(initial(), true));
  return store;
}
