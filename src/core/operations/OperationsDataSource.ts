import { queryClient } from '@/core/query';
import { listOperations } from './listOperations';

const queryKey = ['operations'];

export const OperationsDataSource = {
  getOperations: () => queryClient.fetchQuery({ queryKey, queryFn: () => listOperations(), staleTime: Number.POSITIVE_INFINITY }),
  /** The next look-up asks the server again. */
  clearOperationServiceCache: () => queryClient.invalidateQueries({ queryKey }),
};
