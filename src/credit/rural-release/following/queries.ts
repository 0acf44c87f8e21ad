import { useAnswer } from '@/core/query';
import { consultarSeguroPrestamistaSolicitacaoLiberacao, listarDespesasSolicitacaoLiberacao } from '../operations';
import { findWithEvents } from './sign';
import { together } from './together';

async function readRequest(numeroSolicitacaoLiberacao: number) {
  const key = { numeroSolicitacaoLiberacao };
  const [request, { despesasSolicitacaoLiberacao }, { seguroPrestamista }] = await together(
    findWithEvents(numeroSolicitacaoLiberacao),
    listarDespesasSolicitacaoLiberacao(key),
    consultarSeguroPrestamistaSolicitacaoLiberacao(key),
  );
  return { ...request, despesasSolicitacaoLiberacao, seguroPrestamista };
}

export type FollowedRequest = Awaited<ReturnType<typeof readRequest>>;

export const useReleaseRequest = (number: number) => useAnswer(readRequest, number);
