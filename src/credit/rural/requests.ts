import { KovError } from '@/core/errors';
import { gateway } from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

const agro = gateway('agro');

function present<T>(part: T | undefined): T {
  if (part === undefined) throw new KovError(FAILURE);
  return part;
}

// The rural system has three kinds of answers.

/** The answer itself. */
export const ask = <Q = void, A = any>(path: string) => agro.post<Q, A>(`v1/${path}`, { empty: FAILURE });

/** The answer lies in `response`. */
export const query = <Q = void, A = any>(path: string) =>
  agro.post<Q, A, { response?: A }>(`v1/${path}`, { empty: FAILURE, read: ({ response }) => present(response) });

/** Changes something, and is done when the answer has `info`. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, string, { info?: string }>(`v1/${path}`, { empty: FAILURE, changes: true, read: ({ info }) => present(info) });
