import type { Customer, User } from './customers';
import type { Move } from './ledger';
import type { WholeCents } from './money';
import { refuse } from './requests/refuse';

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

/** The user whose order the bank is carrying out at the moment. Undefined if two users have signed it. */
let alone: User | undefined;

export function orderAlone<T>(user: User | undefined, act: () => T): T {
  const before = alone;
  alone = user;
  try {
    return act();
  } finally {
    alone = before;
  }
}

/**
 * Every debit and every loan is checked, so that no service can forget the second signature. Those that can wait for it call
 * `leaveUnsigned`, all others refuse. What the bank does by itself isn't signed by anybody.
 */
export function checkSignatures(owner: Customer, amount: WholeCents): void {
  if (!alone || !owner.users.includes(alone) || !needsSecond(owner, amount)) return;
  throw refuse(422, 'Este valor precisa da assinatura de mais um usuário da empresa', {
    providencia: 'Pague por Pix ou boleto, que podem esperar a segunda assinatura.',
  });
}

/** Nobody else has to sign what stays with the company, goes back to whoever has paid it, or belongs to a signed contract. */
export function checkDebit({ from, to, amount, meaning, isAgreed }: Omit<Move, 'description'>): void {
  if (from && from.owner !== to?.owner && meaning !== 'refund' && !isAgreed) checkSignatures(from.owner, amount);
}

let last = 0;

/** Adds an order to those that wait for a signature, and returns it. */
export function leaveUnsigned(customer: Customer, order: Omit<Unsigned, 'number'>): Unsigned {
  const unsigned = { ...order, number: ++last };
  customer.unsigned.unshift(unsigned);
  return unsigned;
}

/** Whether somebody else still has to sign after this user. */
export const needsAnother = (customer: Customer, { signedBy, amount }: Unsigned) => !signedBy && needsSecond(customer, amount);

/** The orders that this user can sign. Nobody signs their own order a second time. */
export const unsignedFor = ({ unsigned }: Customer, user: User) => unsigned.filter(({ signedBy }) => signedBy !== user);
