/*
 * Holds what the screens for the final and the initial value share: an amount that is simulated
 * while the customer types, and a button to accept the result. The callers decide where the amount
 * starts and how it is simulated.
 */
import type { Cents } from '@/core/text';
import { QuoteScreen, useQuote, useSimulation } from '@/insurance';
import type { FlowProps } from '@/journeys/flow/flow';
import type { SaleDraft } from '../draft';
import type { Simulation } from '../operations';
import { currentOf, Priced, SimulatedAmount, simulationFacts, TYPING_PAUSE, WHILE_TYPING } from '../Priced';

interface Props extends FlowProps {
  title: string;
  label: string;
  /**
   * Gets undefined if the draft has no simulation yet.
   */
  firstOf(simulation?: Simulation): Cents;
  /** Returns null if this amount can't be simulated. */
  simulate(draft: SaleDraft, cents: Cents): Promise<Simulation> | null;
}

/** Changes one figure of a plan for children, and returns the new simulation to the previous step. */
export function ValueScreen({ title, label, firstOf, simulate, ...props }: Props) {
  const quote = useQuote<SaleDraft>(props);
  const { draft } = quote;
  const live = useSimulation(firstOf(draft.simulation), async (cents) => simulate(draft, cents), WHILE_TYPING);
  const simulation = currentOf(live);
  // Stores the simulation before going back, since the contribution screen starts afresh from the
  // one in the draft. Leaving in another way keeps the old one.
  function take() {
    quote.change({ simulation });
    props.navigation.goBack();
  }
  return (
    <QuoteScreen quote={quote} title={title} next={{ label: 'Usar este valor', disabled: !simulation, onPress: take }}>
      <SimulatedAmount label={label} cents={live.choice} onChange={(cents) => live.change(cents, TYPING_PAUSE)} />
      <Priced live={live} detailsOf={simulationFacts} />
    </QuoteScreen>
  );
}
