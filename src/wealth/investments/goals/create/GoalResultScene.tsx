/*
 * Shows the outcome of the goal flow from its draft, with a title that tells a payment into an
 * existing goal from a newly created one.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { PlanResult } from '../../plan/PlanResult';
import { goalFlow } from './flow';

export default function GoalResultScene(props: FlowProps) {
  const { name, isNewContribution, simulation, investments } = useFlow(goalFlow, props).draft;
  return (
    <PlanResult
      navigation={props.navigation}
      title={isNewContribution ? 'Investimento realizado' : 'Objetivo criado'}
      text={`investidos em “${name}”`}
      simulation={simulation}
      investments={investments}
    />
  );
}
