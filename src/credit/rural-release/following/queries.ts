import { useAnswer } from '@/core/query';
import {
  consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
  consultarSeguroPrestamistaSolicitacaoLiberacao,
  listarDespesasSolicitacaoLiberacao,
} from '../operations';
import { pendingSignatureIn } from './occurrences';
import { findRequest } from './sign';
import { together } from './together';

async function readRequest(numeroSolicitacaoLiberacao: number) {
  const [request, step] = await together(
    findRequest(numeroSolicitacaoLiberacao),
    consultarEtapaExibicaoSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao }),
  );
  return { ...request, pending: pendingSignatureIn(step) };
}

export type FollowedRequest = Awaited<ReturnType<typeof readRequest>>;

export const useReleaseRequest = (number: number) => useAnswer(readRequest, number);

// The bank may refuse these two if there is nothing to tell. Its words then stand in place of the answer.
export const useExpenses = (numeroSolicitacaoLiberacao: number) =>
  useAnswer(listarDespesasSolicitacaoLiberacao, { numeroSolicitacaoLiberacao });
export const useInsurance = (numeroSolicitacaoLiberacao: number) =>
  useAnswer(consultarSeguroPrestamistaSolicitacaoLiberacao, { numeroSolicitacaoLiberacao });
