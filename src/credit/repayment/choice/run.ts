import { Money } from '@/core/text';
import type { Repayment } from '../draft';
import type { Parcel } from '../operations';

// What is picked is always a run without gaps from the top of the list, so its length says it all.

type Order = Repayment['codeOrder'];

/** Who pays the last instalments first sees those on top. */
export const listedIn = (order: Order, open: Parcel[]) => (order === 'A' ? open : [...open].reverse());

/** The run's length after a press: an unmarked row is marked with all above it, a marked one unmarked with all below. */
export const selectRun = (length: number, position: number) => (position < length ? position : position + 1);

export function pickedOf(order: Order, open: Parcel[], length: number) {
  const listed = listedIn(order, open);
  const parcels = listedIn(order, listed.slice(0, length));
  const [next] = listedIn(order, listed.slice(length));
  return {
    codeOrder: order,
    parcels,
    amount: parcels.reduce((sum, parcel) => sum + Money.cents(parcel.valorParcelaAtualizado), 0),
    parcelsToPay: open.length,
    nextParcelDate: length > 0 ? next?.dataVencimentoParcela : undefined,
  };
}
export type Picked = ReturnType<typeof pickedOf>;
