import { useQuery } from '@tanstack/react-query';
import { queryClient } from '@/core/query';
import type { Operation } from '@/core/request';

const ABROAD = 'accounts abroad';

type Input<Q> = Q extends object ? [input: Q] : [];

/** What the bank abroad answers to an operation that only reads. Each input has an answer of its own. */
export const useResource = <Q, A>(operation: Operation<Q, A>, ...[input]: Input<Q>) =>
  useQuery({ queryKey: [ABROAD, operation.path, input], queryFn: () => (operation as Operation<any, A>)(input) }, queryClient);

/** After a change: screens ask again for what they show. Without an operation, for everything. */
export const reload = (operation?: Pick<Operation<any, any>, 'path'>): Promise<void> =>
  queryClient.invalidateQueries({ queryKey: operation ? [ABROAD, operation.path] : [ABROAD] });
