import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import type { Operation } from '@/core/request';

const ABROAD = 'accounts abroad';

type Input<Q> = Q extends object ? [input: Q] : [];

/** Loads data from the bank abroad. Each input has its own cached answer. */
export const useResource = <Q, A>(operation: Operation<Q, A>, ...[input]: Input<Q>) =>
  useQuery({ queryKey: [ABROAD, operation.path, input], queryFn: () => (operation as Operation<any, A>)(input) }, queryClient);

/** Reloads the data of an operation after a change. Without an operation, everything reloads. */
export const reload = (operation?: Pick<Operation<any, any>, 'path'>): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: operation ? [ABROAD, operation.path] : [ABROAD] });
