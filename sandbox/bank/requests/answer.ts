import type { Operation } from '@/core/request';
import type { Bank } from '../bank';
import type { Customer, User } from '../customers';
import type { Account } from '../ledger';
import type { Needs } from './needs';
import type { Session } from './session';

/** What an answer is made from. */
export interface Visit<Q> {
  /** What the application sent. Values that travelled in the address or in a header are texts. */
  body: Q;
  bank: Bank;
  session: Session;
}

export interface CustomerVisit<Q> extends Visit<Q> {
  customer: Customer;
  user: User;
  /** The account in use. Who reads it refuses customers without one. */
  account: Account;
  /** The password that signs the operation, already checked. Who reads it refuses unsigned requests. */
  password: string;
}

export interface Answer {
  operation: Pick<Operation<any, any>, 'method' | 'path' | 'headers'>;
  /** Also before the login. */
  forAnyone: boolean;
  needs?: Needs;
  give(visit: CustomerVisit<any>): unknown;
}

/** How the bank answers an operation of a logged-in customer. */
export const answer = <Q, A, R>(
  operation: Operation<Q, A, R>,
  give: (visit: CustomerVisit<Q>) => NoInfer<R> | Promise<NoInfer<R>>,
  needs?: Needs,
): Answer => ({ operation, needs, forAnyone: false, give });

/** How the bank answers an operation that needs no login. */
export const answerAnyone = <Q, A, R>(
  operation: Operation<Q, A, R>,
  give: (visit: Visit<Q>) => NoInfer<R> | Promise<NoInfer<R>>,
  needs?: Needs,
): Answer => ({ operation, needs, forAnyone: true, give });
