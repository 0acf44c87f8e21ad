import { fetchAnswer, lasting, reloadAnswer } from '@/core/query';
import { listOperations } from './listOperations';

const loadOperations = lasting(() => listOperations());

export const OperationsDataSource = {
  getOperations: () => fetchAnswer(loadOperations),
  /** Asks the server again, because the list may have changed. */
  clearOperationServiceCache: async () => void (await reloadAnswer(loadOperations)),
};
