import { gateway } from '@/core/request';
import { OperationRecord } from './OperationRecord';

/** An operation as the server sends it, with the parameters as JSON text. */
export type OperationRow = Omit<OperationRecord, 'params'> & { params?: string };

export const listOperations = gateway('qel-operacoes').get<void, OperationRecord[], { operacoes?: OperationRow[] }>(
  'v1/operacoes',
  {
    read: ({ operacoes = [] }) =>
      operacoes.map(({ rn, opr, targetBundle, target, loginRequired, checkAuthorization, params }) =>
        OperationRecord.create(rn, opr, targetBundle, target, loginRequired, checkAuthorization, params),
      ),
  },
);
