import type { Customer } from './customers';
import { refuseForGood } from './requests/refuse';
import { LacksSignature } from './signatures';
import { withState } from './undo';

// An offer leads to one contract. Whoever sends it again, for example from a second phone that still shows it, reads that, and
// nothing else happens.

/** Contains the offers themselves and their numbers. */
const takenBy = ({ records }: Customer) => records('taken offers', () => new Set<unknown>());

type Kind = 'cotação' | 'proposta' | 'simulação';

export const isTaken = (customer: Customer, offer: unknown) => takenBy(customer).has(offer);

export function checkNotTaken(customer: Customer, kind: Kind, offer: unknown): void {
  if (isTaken(customer, offer)) throw refuseForGood(`Esta ${kind} já foi contratada`);
}

/** What the customer has put together. Accounts, cards and other things that exist without the offer only count by their number. */
const contentsOf = (offer: unknown) =>
  JSON.stringify(offer, (_, value) =>
    value instanceof Map ? [...value] : value?.owner ? (value.number ?? value.id ?? value.contract) : value,
  );

/** For a contract that waits for a colleague: it ends if somebody changes the offer or takes it up, so that both sign the same. */
function checkSame(customer: Customer, kind: Kind, offer: unknown, check?: () => void): () => void {
  const signed: { contents?: string } = {};
  const checkContents = () => {
    checkNotTaken(customer, kind, offer);
    const contents = contentsOf(offer);
    signed.contents ??= contents;
    if (contents !== signed.contents) throw refuseForGood(`A ${kind} mudou desde a primeira assinatura`);
    check?.();
  };
  return withState(checkContents, signed);
}

/** Makes the contract. If that is refused, or has to wait for a signature, the offer can still be taken up. */
export function takeUp<T>(customer: Customer, kind: Kind, offer: unknown, makeContract: () => T): T {
  checkNotTaken(customer, kind, offer);
  let contract: T;
  try {
    contract = makeContract();
  } catch (problem) {
    if (problem instanceof LacksSignature) {
      const check = checkSame(customer, kind, offer, problem.order.check);
      Object.assign(problem.order, { offer: contentsOf(offer), check });
    }
    throw problem;
  }
  takenBy(customer).add(offer);
  return contract;
}
