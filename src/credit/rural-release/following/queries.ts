import { customerText } from '@/core/errors';
import { useAnswer } from '@/core/query';
import { orNone } from '@/journeys/task/orNone';
import {
  consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
  consultarSeguroPrestamistaSolicitacaoLiberacao,
  listarDespesasSolicitacaoLiberacao,
} from '../operations';
import type { ExpenseGroup, LenderInsurance } from '../records';
import { type PendingSignature, pendingSignatureIn } from './occurrences';
import { findRequest } from './sign';
import { together } from './together';

// The bank may refuse these questions if there is nothing to tell. Its words are then shown in place of the answer.
const findExpenses = (
  numeroSolicitacaoLiberacao: number,
): Promise<{ despesasSolicitacaoLiberacao?: ExpenseGroup[]; noExpenses?: string }> =>
  orNone(listarDespesasSolicitacaoLiberacao({ numeroSolicitacaoLiberacao }), (refusal) => ({
    noExpenses: customerText(refusal),
  }));
const findInsurance = (
  numeroSolicitacaoLiberacao: number,
): Promise<{ seguroPrestamista?: LenderInsurance; noInsurance?: string }> =>
  orNone(consultarSeguroPrestamistaSolicitacaoLiberacao({ numeroSolicitacaoLiberacao }), (refusal) => ({
    noInsurance: customerText(refusal),
  }));
const findSignature = (numeroSolicitacaoLiberacao: number): Promise<{ pending?: PendingSignature }> =>
  orNone(
    consultarEtapaExibicaoSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao }).then((answer) => ({
      pending: pendingSignatureIn(answer),
    })),
    () => ({}),
  );

async function readRequest(numeroSolicitacaoLiberacao: number) {
  const [request, expenses, insurance, signature] = await together(
    findRequest(numeroSolicitacaoLiberacao),
    findExpenses(numeroSolicitacaoLiberacao),
    findInsurance(numeroSolicitacaoLiberacao),
    findSignature(numeroSolicitacaoLiberacao),
  );
  return { ...request, ...expenses, ...insurance, ...signature };
}

export type FollowedRequest = Awaited<ReturnType<typeof readRequest>>;

export const useReleaseRequest = (number: number) => useAnswer(readRequest, number);
