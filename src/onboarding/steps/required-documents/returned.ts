/*
 * Joins the opening's task list with the bank's refusal reasons into the rows that both screens
 * for returned documents show. Each row keeps its job, so a screen can go on to that task.
 */
import { useAskedOnce } from '@/core/query';
import { TASK_STATE } from '../../core/codes';
import type { TaskEntry } from '../../core/operations';
import type { OpeningTask } from '../../core/useTask';
import { listRefusalReasons, type Refusals } from './operations';

/**
 * A task without a document type gets no reason. If a type is listed twice, the first entry wins.
 */
const reasonFor = ({ codigoTipoDocumento: type }: TaskEntry, { listaOcorrencia = [] }: Refusals = {}) =>
  type ? listaOcorrencia.find(({ codigoDocumento }) => codigoDocumento === type)?.motivoRecusa : undefined;

/** The returned tasks in order, with the bank's reasons. The bank may also list them as pending again. */
export const returnedDocuments = (jobList: TaskEntry[] = [], refusals?: Refusals) =>
  jobList.flatMap((job) => {
    const { codigoTarefa, codigoEstadoTarefa: state, nomeTarefa: label = 'Documento' } = job;
    const reason = reasonFor(job, refusals);
    // A pending task of type 5 stays only if the reasons contain `codigoDocumento` 5 with a text;
    // a returned one stays even without a reason and gets the fallback text.
    if (state !== TASK_STATE.RETURNED && !(state === TASK_STATE.PENDING && reason)) return [];
    return { job, id: String(codigoTarefa), label, description: reason ?? 'Não foi encontrado o motivo da devolução.' };
  });

export const useReturnedDocuments = (task: OpeningTask) =>
  useAskedOnce(async () =>
    returnedDocuments(task.params.jobList, await listRefusalReasons({ numeroProtocoloEntrega: task.client.imageProtocol })),
  );
