import type { FlowProps } from '@/journeys/flow/flow';
import { GeneralClauses } from '../authorisation/GeneralClauses';
import type { CreditLine } from '../lines/line';
import { registerCloseScreen, trackingOf } from '../shared/events';
import { useJourney } from './useJourney';

/** If the terms were opened outside the usual steps: the screen that was waiting for them, and its credit line. */
interface Params {
  nextScreen?: 'CentralCreditAccountHolderLimitTransfer';
  creditLine?: CreditLine;
}

export default function ClausesStep(props: FlowProps<Params>) {
  const { draft, next, page } = useJourney(props);
  const { nextScreen, creditLine } = props.route.params;
  function goOn() {
    if (nextScreen && creditLine)
      props.navigation.replace(nextScreen, { creditLine, ...trackingOf(creditLine.codigoLinhaCredito) });
    else void next({ needsClauses: false, hasReadClauses: true });
  }
  return (
    <GeneralClauses
      {...page}
      navigation={props.navigation}
      progress={nextScreen ? undefined : 90}
      adhere={() => draft.backEnd.adhere({ ...draft, line: creditLine ?? draft.line })}
      onAccepted={goOn}
      // The misspelling is intentional, because analytics uses this name.
      onClose={() => registerCloseScreen('claúsulas gerais')}
    />
  );
}
