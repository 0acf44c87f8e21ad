import { shift } from '@/core/date/shift';
import type { Clock } from './clock';
import type { Customer } from './customers';

export const RESTRICTED_DAYS = 3;

/** Allows the customer's phone to move money. In the first days, it can only move a little. */
export function releasePhone(clock: Clock, customer: Customer): void {
  const end = shift(clock.now(), RESTRICTED_DAYS, 'd');
  customer.device = 'QUARENTENA';
  customer.restrictedUntil = end;
  clock.at(end, () => {
    // Meanwhile, the phone may have been blocked or released again.
    if (customer.device === 'QUARENTENA' && customer.restrictedUntil === end) customer.device = 'AUTORIZADO';
  });
}
