import { KovError } from '@/core/errors';
import { gateway, type OperationRow } from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

export const agro = gateway('agro');

function present<T>(part: T | undefined): T {
  if (part === undefined) throw new KovError(FAILURE);
  return part;
}

// The rural system has four kinds of answers.

/** The answer itself. */
export const ask = <Q = void, A = any>(path: string, row: Pick<OperationRow, 'changes' | 'signed'> = {}) =>
  agro.post<Q, A>(`v1/${path}`, { ...row, empty: FAILURE });

/** The answer lies in `response`. */
export const query = <Q = void, A = any>(path: string, row: Pick<OperationRow, 'changes' | 'signed'> = {}) =>
  agro.post<Q, A, { response?: A }>(`v1/${path}`, { ...row, empty: FAILURE, read: ({ response }) => present(response) });

/** Changes something, and says nothing of it. */
export const tell = <Q = void>(path: string) => agro.post<Q, object>(`v1/${path}`, { mayBeEmpty: true });

/** Changes something, and is done when the answer has `info`. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, string, { info?: string }>(`v1/${path}`, { empty: FAILURE, changes: true, read: ({ info }) => present(info) });
