/*
 * Shows the result after a suggested portfolio was bought. The simulation has been in the draft
 * since the portfolio was opened, and the investments were added when the confirmation finished
 * the flow.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { PlanResult } from '../plan/PlanResult';
import { simulatorFlow } from './flow';

export default function SuggestedPortfolioApplicationPerformed(props: FlowProps) {
  const { simulation, investments } = useFlow(simulatorFlow, props).draft;
  return (
    <PlanResult
      navigation={props.navigation}
      title="Investimento realizado"
      text="Sua carteira sugerida fica junto dos seus objetivos."
      simulation={simulation}
      investments={investments}
    />
  );
}
