import type { Customer, User } from './customers';
import type { WholeCents } from './money';

/** A company's orders above this amount need the signatures of two of its users. */
export const ONE_SIGNATURE = 500_000;

/** An order that the bank carries out after a signature. */
export interface Unsigned {
  number: number;
  title: string;
  /** 0 if no money moves, for example for a contract. */
  amount: WholeCents;
  receiver: string;
  since: Date;
  /** The company's user who has given the order. Another one has to sign it. */
  signedBy?: User;
  /** Set if the documents of a loan have to be signed. */
  credit?: { codigoOperacao: number; numeroProposta: number };
  carryOut(by: User): void;
  /** Called when the order is deleted. */
  callOff?(): void;
}

/** An order that is signed after its day is carried out at once. */
export const dayAfterSigning = (ordered: Date, now: Date) => (ordered < now ? now : ordered);

export const needsSecond = ({ mode, users }: Customer, amount: number) =>
  mode === 'PJ' && users.length > 1 && amount > ONE_SIGNATURE;

let last = 0;

/** Adds an order to those that wait for a signature, and returns it. */
export function leaveUnsigned(customer: Customer, order: Omit<Unsigned, 'number'>): Unsigned {
  const unsigned = { ...order, number: ++last };
  customer.unsigned.unshift(unsigned);
  return unsigned;
}

/** The orders that this user can sign. Nobody signs their own order a second time. */
export const unsignedFor = ({ unsigned }: Customer, user: User) => unsigned.filter(({ signedBy }) => signedBy !== user);
