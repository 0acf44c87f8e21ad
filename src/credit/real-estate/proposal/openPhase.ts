import { KovError } from '@/core/errors';
import { KovRenderer, type Navigation, type ScreenFor } from '@/core/navigation';
import { optional } from '@/core/query';
import { alertError, run } from '@/journeys/task/run';
import { stateList } from '../constants';
import { findCreditLimitState } from './operations';

export interface ProposalParams {
  proposalNumber: string;
  simulation: string;
}

/** The result of the credit analysis. Only an explicit answer from the bank counts as approval. */
export type AnalysisStatus = 'aprovado' | 'reprovado' | 'aguardando';

/** In these states, the customer can still ask for the analysis. */
const canBeAsked: number[] = [stateList.NOT_STARTED, stateList.IN_PROGRESS, stateList.PENDING];

/** The next screen for each state of the credit analysis. */
export function screenOfAnalysis(statusCode: number): {
  screen: 'HiringCreditAnalysis' | 'AnalysisResult';
  status?: AnalysisStatus;
} {
  if (!statusCode) throw new KovError('Não foi possível consultar a análise de crédito. Tente de novo.');
  if (canBeAsked.includes(statusCode)) return { screen: 'HiringCreditAnalysis' };
  const results: Record<number, AnalysisStatus | undefined> = {
    [stateList.COMPLETED]: 'aprovado',
    [stateList.REJECTED]: 'reprovado',
  };
  return { screen: 'AnalysisResult', status: results[statusCode] ?? 'aguardando' };
}

/** "DS2.0" is a native screen. */
export type PhaseScreen = ScreenFor<ProposalParams> | 'DS2.0';

const isOver = (phaseState: number) => phaseState === stateList.COMPLETED || phaseState === stateList.REJECTED;

/**
 * Opens the screen of a phase. If the credit analysis is over, or the bank doesn't tell its state, this is the state of its phase.
 */
export function openPhase(nextScreen: PhaseScreen, params: ProposalParams, navigation: Navigation, phaseState: number) {
  const { proposalNumber: numeroProposta } = params;
  if (!Number(numeroProposta) && nextScreen !== 'PropertyContactForm')
    return alertError('Comece pelos dados do imóvel. Com eles sua proposta recebe um número.');
  if (nextScreen === 'DS2.0')
    return KovRenderer.render(
      `aparelho:menu?acao=tela/SeguroHabitacional/entrada?numProposta=${encodeURIComponent(numeroProposta)}`,
    );
  if (nextScreen !== 'HiringCreditAnalysis') return navigation.navigate(nextScreen, params);
  void run(async () => {
    const found = isOver(phaseState) ? undefined : await optional(findCreditLimitState({ numeroProposta }));
    const { status } = screenOfAnalysis(found?.statusCode || phaseState);
    if (status) navigation.navigate('AnalysisResult', { ...params, status });
    else navigation.navigate('HiringCreditAnalysis', params);
  });
}
