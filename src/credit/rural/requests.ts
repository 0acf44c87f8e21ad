import { gateway, having } from '@/core/request';

export const FAILURE = 'Algo deu errado, tente novamente mais tarde.';

/** The rural credit system. An answer without content is a failure, unless the operation `mayFindNothing`. */
export const agro = gateway('agro', { empty: FAILURE });

/** For questions that the bank answers with nothing if the customer has none of what they are about. */
export const mayFindNothing = { changes: false, mayBeEmpty: true } as const;

/** Changes something. It was successful if the answer contains `info`. That alone isn't content, so `empty` would refuse the answer. */
export const change = <Q = void>(path: string) =>
  agro.post<Q, { info: string }>(path, { changes: true, ...having('info', FAILURE), empty: undefined });
