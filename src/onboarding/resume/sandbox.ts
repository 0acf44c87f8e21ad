/*
 * Answers the two resume calls in the sandbox from its own open requests. The product call returns
 * just the product of the visitor's request, marked as selected. The protocol call starts from the
 * same request, finds all open ones with that applicant's CPF and keeps those open to the session.
 */
import { ProductState } from '@/core/records';
import { answerAnyone, openings } from '@/sandbox';
import { ParameterConstants, TASK_STATE } from '../core/codes';
import { TASKS } from '../core/tasks';
import { listProducts, listProtocols } from './operations';

export const answers = [
  answerAnyone(
    listProducts,
    (visit) => {
      const { name, icon } = openings.anyRequestOf(visit).product;
      return {
        listaProduto: [{ nomeProdutoOferta: name, iconeProdutoOferta: icon, indicadorDisponibilidade: ProductState.SELECTED }],
      };
    },
    { fields: { codigoTipoSolicitacaoContaKov: ParameterConstants.ONBOARDING_CODE } },
  ),
  answerAnyone(listProtocols, (visit) => {
    const all = openings.allOpen(visit.bank, openings.anyRequestOf(visit).applicant.cpf);
    const listaProtocolo = all
      .filter((request) => openings.isOpenTo(visit.session, request))
      .map((request) => {
        // The resume task itself isn't a step for the applicant, so it is left out before
        // counting.
        const tasks = openings
          .tasksOf(visit.bank, request)
          .filter(({ codigoTarefa }) => codigoTarefa !== TASKS.PRODUCT_RESUME.code);
        // Every task that isn't done counts as pending. With five tasks left and two done, the
        // answer says 2 and 3.
        const done = tasks.filter(({ codigoEstadoTarefa }) => codigoEstadoTarefa === TASK_STATE.DONE).length;
        return {
          ...openings.describe(request),
          iconeProdutoOferta: request.product.icon,
          quantidadeTarefaConcluida: done,
          quantidadeTarefaPendente: tasks.length - done,
        };
      });
    return { listaProtocolo };
  }),
];
