/*
 * Decides on which screen a loan's release opens and collects the draft changes for it. It asks
 * first whether a request is under way and then for its step, and returns an `Opening` without
 * navigating, so each caller can choose how to move on.
 */
import { DisplayStep } from '../codes';
import type { ReleaseDraft } from '../flow';
import {
  consultarEtapaExibicaoSolicitacaoLiberacaoCredito,
  consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito,
  consultarOperacaoCreditoPassivelEdicao,
} from '../operations';
import { prepareOperation } from '../request/load';
import { borrowerIn } from '../request/recipients';

/** The next screen of a release, and the data it needs. */
export interface Opening {
  screen: 'SelectionOfFinancedEnterprisesScreen' | 'SummaryReleaseRequestScreen';
  changes: Partial<ReleaseDraft>;
}

/** Loads the loan from the bank for editing. */
export async function openForEditing(numeroUnicoOperacao: number): Promise<Opening> {
  const { operacaoPassivelEdicao } = await consultarOperacaoCreditoPassivelEdicao({ numeroUnicoOperacao });
  // `hasChanges` starts as false because the draft still matches what the bank sent. The borrower
  // is read from the bank's answer, not from the prepared copy.
  return {
    screen: 'SelectionOfFinancedEnterprisesScreen',
    changes: {
      operacaoPassivelEdicao: prepareOperation(operacaoPassivelEdicao),
      borrower: borrowerIn(operacaoPassivelEdicao),
      hasChanges: false,
    },
  };
}

export const openRequest = (numeroSolicitacaoLiberacao: number): Opening => ({
  screen: 'SummaryReleaseRequestScreen',
  changes: { numeroSolicitacaoLiberacao, hasChanges: false },
});

/** Continues an existing request. If there is none, the customer starts with choosing recipients. */
export async function definirRedirecionamentoPaginaSolicitacaoLiberacao(numeroUnicoOperacao: number): Promise<Opening> {
  const { existeSolicitacaoLiberacaoAndamento: exists, solicitacaoLiberacao } =
    await consultarExistenciaSolicitacaoLiberacaoAndamentoOperacaoCredito({ numeroUnicoOperacao });
  // A flag without a request number can't be followed up, so it is treated like no request.
  if (!exists || !solicitacaoLiberacao) return openForEditing(numeroUnicoOperacao);
  const { numeroSolicitacaoLiberacao } = solicitacaoLiberacao;
  const answer = await consultarEtapaExibicaoSolicitacaoLiberacaoCredito({ numeroSolicitacaoLiberacao });
  // A request at the registry step is still being put together, so it reopens for editing. Any
  // later or other step leads to the summary.
  return answer.codigoEtapaExibicaoIndicada === DisplayStep.REQUEST_REGISTRY_STEP
    ? openForEditing(numeroUnicoOperacao)
    : openRequest(numeroSolicitacaoLiberacao);
}
