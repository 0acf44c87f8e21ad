import { optional } from '@/core/query';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { type DebitTexts, debitTextsOf } from '../../authorisation/debits';
import { getPaymentQuestionsV2 } from '../../authorisation/operations';
import { lineCodeOf } from '../figures';
import { type Draft, vehicleFlow } from './flow';

/** The bank's own questions for this credit line. Without them, the usual ones are asked, so that the proposal can go on. */
async function loadTexts(draft: Draft): Promise<DebitTexts> {
  const questions = await optional(getPaymentQuestionsV2({ codigoLinhaCredito: lineCodeOf(draft) }));
  return questions ? debitTextsOf(questions) : { text: 'As parcelas saem da sua conta corrente no dia do vencimento.' };
}

export default function DebitStep(props: FlowProps) {
  const { draft, next } = useFlow(vehicleFlow, props);
  return (
    <DebitAuthorization
      progress={80}
      navigation={props.navigation}
      load={() => loadTexts(draft)}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
