import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { unlessRefused } from '@/journeys/task/wayOut';
import { consultarSeguroPrestamistaSolicitacaoLiberacao, listarDespesasSolicitacaoLiberacao } from '../operations';
import type { LenderInsurance } from '../records';
import { findWithEvents } from './sign';
import { together } from './together';

/** The bank may refuse the question for loans that can't be insured. Its words are then shown in place of the insurance. */
const findInsurance = (
  numeroSolicitacaoLiberacao: number,
): Promise<{ seguroPrestamista?: LenderInsurance; noInsurance?: string }> =>
  unlessRefused(consultarSeguroPrestamistaSolicitacaoLiberacao({ numeroSolicitacaoLiberacao }), (refusal) => ({
    noInsurance: customerText(refusal),
  }));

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
