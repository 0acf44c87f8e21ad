import { useAnswer } from '@/core/query';
import {
  consultarSeguroPrestamistaSolicitacaoLiberacao,
  consultarSolicitacaoLiberacaoCredito,
  listarDespesasSolicitacaoLiberacao,
} from '../operations';
import { together } from './together';

async function readRequest(numeroSolicitacaoLiberacao: number) {
  const key = { numeroSolicitacaoLiberacao };
  const [request, { despesasSolicitacaoLiberacao }, { seguroPrestamista }] = await together(
    consultarSolicitacaoLiberacaoCredito(key),
    listarDespesasSolicitacaoLiberacao(key),
    consultarSeguroPrestamistaSolicitacaoLiberacao(key),
  );
  const { acoesPermitidasEventos = { permiteApenasConsultarSolicitacao: false } } = request;
  return { ...request, acoesPermitidasEventos, despesasSolicitacaoLiberacao, seguroPrestamista };
}

export type FollowedRequest = Awaited<ReturnType<typeof readRequest>>;

export const useReleaseRequest = (number: number) => useAnswer(readRequest, number);
