import type { FlowProps } from '@/journeys/flow/flow';
import { GeneralClauses } from '../authorisation/GeneralClauses';
import type { CreditLine } from '../lines/line';
import { registerCloseScreen, trackingOf } from '../shared/events';
import { useJourney } from './useJourney';

export default function ClausesStep(props: FlowProps) {
  const { draft, next, page } = useJourney(props);
  // Opened beside the steps, the clauses lead to what has waited for them.
  const { nextScreen, creditLine } = props.route.params as { nextScreen?: string; creditLine?: CreditLine };
  function goOn() {
    if (nextScreen) props.navigation.replace(nextScreen, { creditLine, ...trackingOf(creditLine?.codigoLinhaCredito) });
    else void next({ needsClauses: false, hasReadClauses: true });
  }
  return (
    <GeneralClauses
      {...page}
      progress={nextScreen ? undefined : 90}
      adhere={() => draft.backEnd.adhere({ ...draft, line: creditLine ?? draft.line })}
      onAccepted={goOn}
      // Analytics knows the screen by this spelling.
      onClose={() => registerCloseScreen('claúsulas gerais')}
    />
  );
}
