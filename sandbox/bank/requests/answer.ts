import type { Operation } from '@/core/request';
import type { Bank } from '../bank';
import type { Customer, Party, User } from '../customers';
import type { Account } from '../ledger';
import type { Received } from '../money';
import type { Needs } from './needs';
import type { Session } from './session';

/** What an answer can use. */
export interface Visit<Q> {
  /** What the app sent. Values from the address or the headers are strings. */
  body: Received<Q>;
  bank: Bank;
  session: Session;
}

export interface CustomerVisit<Q> extends Visit<Q> {
  customer: Customer;
  user: User;
  /** Who is asking, with name and document: the user, or the company for which they work. */
  asker: Party;
  /** The current account. Reading it refuses customers who don't have one. */
  account: Account;
  /** The password that signed the request, already checked. */
  password: string;
}

export interface Answer {
  operation: Pick<Operation<any, any>, 'method' | 'path' | 'headers' | 'signed'> & {
    changes?: Operation<any, any>['changes'];
    /** The members that the operation declares for its input. Only set in unit tests, by `declared-members.ts`. */
    members?: string[];
  };
  /** Can be used before the login. */
  forAnyone: boolean;
  needs?: Needs;
  /** Loads what the answer needs. If `give` waited for that, it couldn't debit anything from a company: another user may have to sign it. */
  prepare?(): Promise<unknown>;
  give(visit: CustomerVisit<any>): unknown;
}

/** An operation that doesn't name its answer accepts any, also none. */
type Given<R> = [keyof R] extends [never] ? unknown : R | Promise<R>;

/** Defines how the bank answers a request from a logged-in customer. */
export const answer = <Q, A, R>(
  operation: Operation<Q, A, R>,
  give: (visit: CustomerVisit<Q>) => Given<NoInfer<R>>,
  needs?: Needs,
): Answer => ({ operation, needs, forAnyone: false, give });

/** Defines how the bank answers a request that doesn't need a login. */
export const answerAnyone = <Q, A, R>(
  operation: Operation<Q, A, R>,
  give: (visit: Visit<Q>) => Given<NoInfer<R>>,
  needs?: Needs,
): Answer => ({ operation, needs, forAnyone: true, give });
