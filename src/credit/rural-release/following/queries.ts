import { useAnswer } from '@/core/query';
import {
  consultarSeguroPrestamistaSolicitacaoLiberacao,
  consultarSolicitacaoLiberacaoCredito,
  listarDespesasSolicitacaoLiberacao,
} from '../operations';
import { isSigned } from './sign';
import { together } from './together';

async function readRequest(numeroSolicitacaoLiberacao: number) {
  const key = { numeroSolicitacaoLiberacao };
  const [request, { despesasSolicitacaoLiberacao }, { seguroPrestamista }] = await together(
    consultarSolicitacaoLiberacaoCredito(key),
    listarDespesasSolicitacaoLiberacao(key),
    consultarSeguroPrestamistaSolicitacaoLiberacao(key),
  );
  // If the bank doesn't tell what is still allowed, nobody is asked to sign a second time.
  const acoesPermitidasEventos = request.acoesPermitidasEventos ?? {
    permiteApenasConsultarSolicitacao: await isSigned(numeroSolicitacaoLiberacao),
  };
  return { ...request, acoesPermitidasEventos, despesasSolicitacaoLiberacao, seguroPrestamista };
}

export type FollowedRequest = Awaited<ReturnType<typeof readRequest>>;

export const useReleaseRequest = (number: number) => useAnswer(readRequest, number);
