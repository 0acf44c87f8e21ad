import { gateway, listIn } from '@/core/request';
import { OperationRecord } from './OperationRecord';

/** An operation as the server sends it, with the parameters as JSON text. */
export type OperationRow = Omit<OperationRecord, 'params'> & { params?: string };

export const listOperations = gateway('qel-operacoes').get<void, OperationRecord[], Record<string, OperationRow[]>>(
  'v1/operacoes',
  {
    read: (answer) =>
      listIn(answer).map(({ rn, opr, targetBundle, target, loginRequired, checkAuthorization, params }) =>
        OperationRecord.create(rn, opr, targetBundle, target, loginRequired, checkAuthorization, params),
      ),
  },
);
