/*
 * Holds what the customer has entered and what the bank has answered during a simulation, and puts
 * the screens in order. The draft grows from step to step, and the bank's suggestion in it decides
 * whether the screen for "no credit" belongs to the path.
 */
import type { Cents } from '@/core/text';
import { defineFlow } from '@/journeys/flow/flow';
import type {
  ChosenConditions,
  CreditDestination,
  CreditLineCondition,
  FinanciableEnterprise,
  SimulatedCredit,
  SimulationCreditRequest,
  SuggestedCredit,
} from './operations';

export interface SimulationDraft {
  selectedCreditDestination?: CreditDestination;
  selectedFinanciableEnterprise?: FinanciableEnterprise;
  /** `codigoEspecieGarantia` */
  selectedSpecieGuarantee?: number;
  /**
   * One of the codes in `estadosObjeto` of the selected enterprise.
   */
  codigoEstadoObjeto?: number;
  /** The price of the financed object, in cents. */
  itemValue?: Cents;
  simulationCreditRequest?: SimulationCreditRequest;
  simulationCredit?: SuggestedCredit;
  creditLineCondition?: CreditLineCondition;
  conditions?: ChosenConditions;
  simulated?: SimulatedCredit;
}

/**
 * A suggestion that is still missing also counts as no line, because an undefined list has no
 * length. An empty list has the same result, even if `nenhumaLinhaDisponivel` is false.
 */
const hasNoLine = ({ simulationCredit }: SimulationDraft) =>
  Boolean(simulationCredit?.nenhumaLinhaDisponivel) || !simulationCredit?.linhasCredito?.length;

export const simulationFlow = defineFlow<SimulationDraft>({
  steps: [
    { name: 'FinancingObjectScene' },
    { name: 'StateOfFinancingObjectScene', dependsOn: ({ selectedFinanciableEnterprise }) => selectedFinanciableEnterprise },
    { name: 'LocationOfFinancingObjectScene' },
    { name: 'NoCreditAvailableScene', applies: hasNoLine },
    { name: 'SimulationSummaryScene' },
    { name: 'ChooseCreditLineConditionsScene' },
    { name: 'ConfirmInformationsScene' },
  ],
});
