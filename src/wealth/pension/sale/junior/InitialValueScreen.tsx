/*
 * Simulates the plan again with another initial value, keeping the monthly amount of the draft's
 * simulation, which therefore has to be stored before this opens.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { simulationOf } from '../draft';
import { simulateJunior } from './product';
import { ValueScreen } from './ValueScreen';

export default function InitialValueScreen(props: FlowProps) {
  return (
    <ValueScreen
      {...props}
      title="Com quanto você quer começar?"
      label="Valor inicial"
      firstOf={(simulation) => simulation?.initial ?? 0}
      simulate={(draft, initial) => simulateJunior(draft, { monthly: simulationOf(draft).monthly, initial })}
    />
  );
}
