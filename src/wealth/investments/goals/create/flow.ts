import { defineFlow } from '@/journeys/flow/flow';
import type { Application } from '../../plan/contracts/operations';
import type { Simulation } from '../../plan/simulation';
import type { DetailedGoal } from '../goal';

export interface GoalDraft {
  /** The code of the chosen objective. Without one, that of the list's `selectedIndex` counts. */
  objective?: number;
  selectedIndex?: number;
  name: string;
  /** More money goes into a goal that was there before. */
  isNewContribution: boolean;
  /** Of that goal, or of the one that was made here and still lacks its investment. */
  contract?: { code: number; months: number };
  simulation?: Simulation;
  investments?: Application[];
}

export const goalFlow = defineFlow<GoalDraft>({
  steps: [{ name: 'GoalCreateScene' }, { name: 'GoalSummaryScene' }, { name: 'GoalAcceptanceTerm' }],
});

/** A goal whose term is over is looked at for another year. */
export const monthsLeft = (goal: DetailedGoal) => goal.quantidadeMesRestanteContrato || 12;

export const contributionTo = (goal: DetailedGoal): GoalDraft => ({
  objective: goal.codigoObjetivoPlanoInvestimento,
  name: goal.nomePersonalizadoContrato,
  isNewContribution: true,
  contract: { code: goal.codigoContratoAssessoriaInvestimento, months: monthsLeft(goal) },
});
