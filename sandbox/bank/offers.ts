import type { Customer } from './customers';
import { refuseForGood } from './requests/refuse';

// An offer leads to one contract. Whoever sends it again, for example from a second phone that still shows it, reads that, and
// nothing else happens.

/** Both the offers themselves and their numbers. */
const takenBy = ({ records }: Customer) => records('taken offers', () => new Set<unknown>());

type Kind = 'cotação' | 'proposta' | 'simulação';

export const isTaken = (customer: Customer, offer: unknown) => takenBy(customer).has(offer);

export function checkNotTaken(customer: Customer, kind: Kind, offer: unknown): void {
  if (isTaken(customer, offer)) throw refuseForGood(`Esta ${kind} já foi contratada`);
}

/** Makes the contract. If that is refused, or has to wait for a signature, the offer can still be taken up. */
export function takeUp<T>(customer: Customer, kind: Kind, offer: unknown, makeContract: () => T): T {
  checkNotTaken(customer, kind, offer);
  const contract = makeContract();
  takenBy(customer).add(offer);
  return contract;
}
