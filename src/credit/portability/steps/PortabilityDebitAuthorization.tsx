import type { FlowProps } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { debitTextsOf } from '../../authorisation/debits';
import { getPaymentQuestionsV2 } from '../../authorisation/operations';
import { usePorting } from '../flow';

export default function PortabilityDebitAuthorization(props: FlowProps) {
  const { draft, next, page } = usePorting(props);
  return (
    <DebitAuthorization
      navigation={props.navigation}
      progress={page.progress}
      load={async () => debitTextsOf(await getPaymentQuestionsV2({ codigoLinhaCredito: draft.line?.codigoLinhaCredito ?? 0 }))}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
