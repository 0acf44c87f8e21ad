/*
 * Wraps an operation so that its failures are also sent to a log, while the result or the error
 * reaches the caller unchanged.
 */
import { LoginEnded } from '@/core/errors';
import { gateway, HOST, type Operation } from '@/core/request';
import type { WithoutCents } from '@/core/text';

interface ChannelError {
  endPoint: string;
  dadosRequest: string;
  errorCode: string;
  errorMessage: string;
}

export const GravarErroCanal = gateway('rcp').post<ChannelError, void>('v1/canal/erros');

/** Reports an operation's errors to the rewards system's own log too. The caller still gets them. */
export const reported =
  <Q extends object, A>(operation: Operation<Q, A>) =>
  (body: WithoutCents<Q>): Promise<A> =>
    (operation as (body: WithoutCents<Q>) => Promise<A>)(body).catch((failure) => {
      // The end of a login is passed on without a record.
      if (failure instanceof LoginEnded) throw failure;
      const record = { endPoint: `${HOST}${operation.path}`, dadosRequest: JSON.stringify(body), errorCode: '' };
      // Not awaited, and its own failure is swallowed, so logging neither delays nor replaces the
      // original error.
      GravarErroCanal({ ...record, errorMessage: String(failure?.message ?? failure) }).catch(() => {});
      throw failure;
    });
