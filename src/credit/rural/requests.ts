import { KovError } from '@/core/errors';
import { gateway, listNamed, type OperationRow } from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

export const agro = gateway('agro');

function present<T>(part: T | undefined): T {
  if (part === undefined) throw new KovError(FAILURE);
  return part;
}

interface Row extends Pick<OperationRow, 'changes' | 'signed'> {
  /** Our name for the only list in the answer, which the bank may call something else. */
  list?: string;
}
const named = (data: any, list?: string) => (list ? listNamed(list)(data) : data);

// The rural credit system answers in four different ways.

/** The answer is used as it is. */
export const ask = <Q = void, A = any>(path: string, { list, ...row }: Row = {}) =>
  agro.post<Q, A, A>(`v1/${path}`, { ...row, empty: FAILURE, read: (data) => named(data, list) });

/** The data are inside `response`. */
export const query = <Q = void, A = any>(path: string, { list, ...row }: Row = {}) =>
  agro.post<Q, A, { response?: A }>(`v1/${path}`, {
    ...row,
    empty: FAILURE,
    read: ({ response }) => named(present(response), list),
  });

/** Changes something. The answer is empty. */
export const tell = <Q = void>(path: string) => agro.post<Q, object>(`v1/${path}`, { mayBeEmpty: true });

/** Changes something. It was successful if the answer contains `info`. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, string, { info?: string }>(`v1/${path}`, { empty: FAILURE, changes: true, read: ({ info }) => present(info) });
