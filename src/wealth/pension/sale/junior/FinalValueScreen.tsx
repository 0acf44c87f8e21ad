/*
 * Simulates a plan from the sum it should reach: the monthly amount is sent as 0, and the initial
 * value stays that of the draft's simulation.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { simulateJunior } from './product';
import { ValueScreen } from './ValueScreen';

export default function FinalValueScreen(props: FlowProps) {
  return (
    <ValueScreen
      {...props}
      title="Quanto você quer juntar?"
      label="Valor final do plano"
      firstOf={() => 0}
      simulate={(draft, reserve) =>
        reserve > 0 ? simulateJunior(draft, { monthly: 0, initial: draft.simulation?.initial ?? 0 }, reserve) : null
      }
    />
  );
}
