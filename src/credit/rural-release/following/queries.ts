import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { isRefusedQuestion } from '@/journeys/task/uncertain';
import { consultarSeguroPrestamistaSolicitacaoLiberacao, listarDespesasSolicitacaoLiberacao } from '../operations';
import type { LenderInsurance } from '../records';
import { findWithEvents } from './sign';
import { together } from './together';

/** The bank may refuse the question for loans that can't be insured. Its words are then shown in place of the insurance. */
async function findInsurance(
  numeroSolicitacaoLiberacao: number,
): Promise<{ seguroPrestamista?: LenderInsurance; noInsurance?: string }> {
  try {
    return await consultarSeguroPrestamistaSolicitacaoLiberacao({ numeroSolicitacaoLiberacao });
  } catch (failure) {
    if (!isRefusedQuestion(failure as Error)) throw failure;
    return { noInsurance: customerText(failure) };
  }
}

async function readRequest(numeroSolicitacaoLiberacao: number) {
  const [request, { despesasSolicitacaoLiberacao }, insurance] = await together(
    findWithEvents(numeroSolicitacaoLiberacao),
    listarDespesasSolicitacaoLiberacao({ numeroSolicitacaoLiberacao }),
    findInsurance(numeroSolicitacaoLiberacao),
  );
  return { ...request, despesasSolicitacaoLiberacao, ...insurance };
}

export type FollowedRequest = Awaited<ReturnType<typeof readRequest>>;

export const useReleaseRequest = (number: number) => useAnswer(readRequest, number);
