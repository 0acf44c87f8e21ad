/*
 * Shows the simulated portfolio from the flow's draft, and moves on to the flow's next step when
 * the customer confirms. Without a simulation it draws nothing.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { PlanSummary } from '../plan/PlanSummary';
import { simulatorFlow } from './flow';

export default function SuggestedPortfolioScene(props: FlowProps) {
  const { draft, next } = useFlow(simulatorFlow, props);
  if (!draft.simulation) return null;
  return (
    <PlanSummary navigation={props.navigation} title="Carteira sugerida" simulation={draft.simulation} onConfirm={() => next()} />
  );
}
