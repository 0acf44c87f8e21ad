/*
 * Tells the customer that no credit line fits the request and offers a new simulation or the way
 * home. The new simulation goes back, within the same flow, to the scene that asks what to
 * finance.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { goHome } from '@/journeys/flow/goHome';
import { ResultScreen } from '@/journeys/pages/ResultScreen';
import { simulationFlow } from './flow';
import { GO_TO_HOME_SCREEN_BUTTON_LABEL, NEW_SIMULATION_BUTTON_LABEL } from './texts';

export default function NoCreditAvailableScene(props: FlowProps) {
  const { goTo } = useFlow(simulationFlow, props);
  return (
    <ResultScreen
      kind="notice"
      title="Não há linha de crédito para este pedido"
      text="Mude o que você quer financiar, o valor ou o lugar, e simule de novo. Sua agência também pode ajudar."
      next={{ label: NEW_SIMULATION_BUTTON_LABEL, onPress: () => goTo('FinancingObjectScene') }}
      other={{ label: GO_TO_HOME_SCREEN_BUTTON_LABEL }}
      onClose={goHome}
    />
  );
}
