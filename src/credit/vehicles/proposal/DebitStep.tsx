import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { debitTextsOf } from '../../authorisation/debits';
import { getPaymentQuestionsV2 } from '../../authorisation/operations';
import { lineCodeOf } from '../figures';
import { vehicleFlow } from './flow';

export default function DebitStep(props: FlowProps) {
  const { draft, next } = useFlow(vehicleFlow, props);
  return (
    <DebitAuthorization
      progress={80}
      navigation={props.navigation}
      load={() => getPaymentQuestionsV2({ codigoLinhaCredito: lineCodeOf(draft) }).then(debitTextsOf)}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
