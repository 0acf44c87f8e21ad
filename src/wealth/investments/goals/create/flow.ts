import { defineFlow } from '@/journeys/flow/flow';
import type { Application } from '../../plan/contracts/operations';
import type { Simulation } from '../../plan/simulation';
import type { DetailedGoal } from '../goal';

export interface GoalDraft {
  /** The code of the chosen objective. Without it, `selectedIndex` in the list is used. */
  objective?: number;
  selectedIndex?: number;
  name: string;
  /** The customer adds money to an existing goal. */
  isNewContribution: boolean;
  /** The contract of the existing goal, or of a new one for which the money hasn't been invested yet. */
  contract?: number;
  simulation?: Simulation;
  investments?: Application[];
}

export const goalFlow = defineFlow<GoalDraft>({
  steps: [{ name: 'GoalCreateScene' }, { name: 'GoalSummaryScene' }, { name: 'GoalAcceptanceTerm' }],
});

export const contributionTo = (goal: DetailedGoal): GoalDraft => ({
  objective: goal.codigoObjetivoPlanoInvestimento,
  name: goal.nomePersonalizadoContrato,
  isNewContribution: true,
  contract: goal.codigoContratoAssessoriaInvestimento,
});
