import { fetchAnswer, knownAnswer, lasting, reloadAnswer } from '@/core/query';
import { listOperations } from './listOperations';
import type { OperationRecord } from './OperationRecord';

const loadOperations = lasting(() => listOperations());

export const findOperation = (operations: OperationRecord[] = [], code?: string) =>
  code ? operations.find((operation) => operation?.opr?.toLowerCase() === code.toLowerCase()) : undefined;

export const OperationsDataSource = {
  getOperations: () => fetchAnswer(loadOperations),
  /** Asks the server again, because the list may have changed. */
  clearOperationServiceCache: async () => void (await reloadAnswer(loadOperations)),
  /** Only looks into the list that has been read already. */
  findKnown: (code?: string) => findOperation(knownAnswer(loadOperations), code),
};
