/*
 * Shows the simulated plan and compares its total with the available balance before the flow moves
 * to its next step.
 */
import { Money, writeMoney } from '@/core/text';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { alertError } from '@/journeys/task/run';
import { useAvailableBalance } from '../../order/amount';
import { PlanSummary } from '../../plan/PlanSummary';
import { goalFlow } from './flow';

export default function GoalSummaryScene(props: FlowProps) {
  const { draft, next } = useFlow(goalFlow, props);
  const balance = useAvailableBalance().data;
  // The simulation is optional in the draft, and the lines below need it. The hooks stay above
  // this return so that they run in the same order on each render.
  if (!draft.simulation) return null;
  const amount = Money.cents(draft.simulation.investmentsTotal);

  // If the balance couldn't be loaded, only the bank checks the amount.
  function confirm() {
    // Both sides are in cents, and an amount equal to the balance passes.
    if (!balance || amount <= balance.available) void next();
    else alertError(`O seu investimento ${writeMoney(amount)} não pode ser maior que o saldo disponível.`);
  }

  return <PlanSummary navigation={props.navigation} title={draft.name} simulation={draft.simulation} onConfirm={confirm} />;
}
