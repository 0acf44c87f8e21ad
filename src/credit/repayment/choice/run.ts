import { Money } from '@/core/text';
import type { Repayment } from '../draft';
import type { Parcel } from '../operations';

// The selection always starts at the top of the list and has no gaps, so its length is all that needs to be stored.

type Order = Repayment['codeOrder'];

/** Customers who pay the last instalments first see these at the top. */
export const listedIn = (order: Order, open: Parcel[]) => (order === 'A' ? open : [...open].reverse());

/**
 * Returns the new length of the selection. Selecting a row includes all rows above it, deselecting it removes all rows below it.
 */
export const selectRun = (length: number, position: number) => (position < length ? position : position + 1);

export function pickedOf(order: Order, open: Parcel[], length: number) {
  const listed = listedIn(order, open);
  const parcels = listedIn(order, listed.slice(0, length));
  const [next] = listedIn(order, listed.slice(length));
  return {
    codeOrder: order,
    parcels,
    amount: Money.sum(parcels.map((parcel) => Money.cents(parcel.valorParcelaAtualizado))),
    parcelsToPay: open.length,
    nextParcelDate: length > 0 ? next?.dataVencimentoParcela : undefined,
  };
}
export type Picked = ReturnType<typeof pickedOf>;
