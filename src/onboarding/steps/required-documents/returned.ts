import { useAskedOnce } from '@/core/query';
import { TASK_STATE } from '../../core/codes';
import type { TaskEntry } from '../../core/operations';
import type { OpeningTask } from '../../core/useTask';
import { listRefusalReasons, type Refusals } from './operations';

/** The returned tasks in order, with the bank's reasons. */
export const returnedDocuments = (jobList: TaskEntry[] = [], refusals?: Refusals) =>
  jobList
    .filter(({ codigoEstadoTarefa }) => codigoEstadoTarefa === TASK_STATE.RETURNED)
    .map((job) => ({
      job,
      id: String(job.codigoTarefa),
      label: job.nomeTarefa ?? 'Documento',
      description:
        refusals?.listaOcorrencia?.find(({ codigoDocumento }) => codigoDocumento === job.codigoTipoDocumento)?.motivoRecusa ??
        'Não foi encontrado o motivo da devolução.',
    }));

export const useReturnedDocuments = (task: OpeningTask) =>
  useAskedOnce(async () =>
    returnedDocuments(task.params.jobList, await listRefusalReasons({ numeroProtocoloEntrega: task.client.imageProtocol })),
  );
