/*
 * Answers the card requests in the sandbox from the state of the visitor's opening request.
 * Accepting the limit and unlocking the card also finish their tasks, and this moves
 * `consultNextPage` on, since it names the first task that isn't done. The virtual card can be
 * read only after a card has been chosen.
 */
import { ANY, answerAnyone, openings, reais, refuse } from '@/sandbox';
import { TASK_STATE } from '../../core/codes';
import { TASKS } from '../../core/tasks';
import {
  ALREADY_UNLOCKED,
  consultNextPage,
  executeConsultCreditLimit,
  executeIncludeCreditLimit,
  findVirtualCard,
  requestCreditCardUnlock,
} from './operations';

export const answers = [
  answerAnyone(executeConsultCreditLimit, (visit) => ({
    consultarLimiteCredito: { valorMaximoDisponivel: openings.creditOf(openings.requestOf(visit)).highestLimit.toFixed(2) },
  })),
  answerAnyone(
    executeIncludeCreditLimit,
    (visit) => {
      const request = openings.requestOf(visit);
      openings.grantLimit(request, visit.body.valorLimiteConta).dueDay = visit.body.diaVencimentoFatura;
      // The limit screen asks for the next page right after this answer. Without this line the
      // limit task would still be open and could be named again.
      openings.finishTask(request, TASKS.CARD_LIMIT.code);
    },
    { fields: { diaVencimentoFatura: ANY, valorLimiteConta: ANY } },
  ),
  answerAnyone(consultNextPage, (visit) => {
    // Takes the first open task in the order of the list: with the states done, open, open it is
    // the second.
    const next = openings
      .tasksOf(visit.bank, openings.requestOf(visit))
      .find((task) => task.codigoEstadoTarefa !== TASK_STATE.DONE);
    if (!next) throw refuse(422, 'Este pedido já foi encerrado');
    return { consultaCartaoCorrentista: { codigoProximaTela: next.codigoTarefa } };
  }),
  answerAnyone(findVirtualCard, (visit) => {
    const request = openings.requestOf(visit);
    const { card, applicant } = request;
    if (!card) throw refuse(422, 'Escolha primeiro o seu cartão');
    const terms = { valorLimite: reais(card.limit), diaVencimentoFatura: card.dueDay };
    const { ending } = openings.virtualCardOf(request);
    return { nomeModalidade: card.name, nomePortador: applicant.name, numeroFinalCartao: ending, ...terms };
  }),
  answerAnyone(
    requestCreditCardUnlock,
    (visit) => {
      const request = openings.requestOf(visit);
      const { numeroPlastico, codigoTarefaSolicitacao } = visit.body;
      // The number is checked before the state, so a wrong number is refused as wrong even when
      // the card is already unlocked.
      if (!numeroPlastico.endsWith(openings.FIRST_CARD_ENDING)) throw refuse(422, 'Este não é o número do seu cartão');
      // The error code matters here, because the unlocking step recognises it and lets the
      // customer go on. The refusal above has no such code and reaches the customer as an error.
      if (request.states.get(codigoTarefaSolicitacao) === TASK_STATE.DONE)
        throw refuse(422, 'Cartão já desbloqueado', { errorCode: ALREADY_UNLOCKED });
      openings.finishTask(request, codigoTarefaSolicitacao);
    },
    { fields: { codigoCliente: ANY, numeroPlastico: ANY, numeroVerificadorValidadeCartaoIdentificado: 0 } },
  ),
];
