import { gateway, having } from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

/** The rural credit system. */
export const agro = gateway('agro', { empty: FAILURE });

/** Changes something. It was successful if the answer contains `info`. That alone isn't content, so `empty` would refuse the answer. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, { info: string }>(path, { changes: true, ...having('info', FAILURE), empty: undefined });
