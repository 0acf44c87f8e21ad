import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { debitTextsOf } from '../../authorisation/debits';
import { getPaymentQuestionsV2 } from '../../authorisation/operations';
import { directDebitFlow, progressAt } from './flow';

export default function DirectDebtApplyOption(props: FlowProps) {
  const { draft, next } = useFlow(directDebitFlow, props);
  const codigoLinhaCredito = draft.operation?.lineCreditCode ?? 0;
  return (
    <DebitAuthorization
      progress={progressAt('DirectDebtApplyOption')}
      navigation={props.navigation}
      load={() => getPaymentQuestionsV2({ codigoLinhaCredito }).then(debitTextsOf)}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
