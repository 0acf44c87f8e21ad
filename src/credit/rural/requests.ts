import { KovError } from '@/core/errors';
import { gateway, type OperationRow } from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

export const agro = gateway('agro');

function present<T>(part: T | undefined): T {
  if (part === undefined) throw new KovError(FAILURE);
  return part;
}

// The rural credit system answers in four different ways.

/** The answer is used as it is. */
export const ask = <Q = void, A = any>(path: string, row: Pick<OperationRow, 'changes' | 'signed'> = {}) =>
  agro.post<Q, A>(`v1/${path}`, { ...row, empty: FAILURE });

/** The data are inside `response`. */
export const query = <Q = void, A = any>(path: string, row: Pick<OperationRow, 'changes' | 'signed'> = {}) =>
  agro.post<Q, A, { response?: A }>(`v1/${path}`, { ...row, empty: FAILURE, read: ({ response }) => present(response) });

/** Changes something. The answer is empty. */
export const tell = <Q = void>(path: string) => agro.post<Q, object>(`v1/${path}`, { mayBeEmpty: true });

/** Changes something. It was successful if the answer contains `info`. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, string, { info?: string }>(`v1/${path}`, { empty: FAILURE, changes: true, read: ({ info }) => present(info) });
