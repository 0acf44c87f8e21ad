/*
 * Connects the shared debit authorization screen to this flow. The texts are loaded for the line
 * in the draft, earlier choices are passed back in, and the confirmed debits are stored before the
 * next step.
 */
import type { FlowProps } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { findDebitTexts } from '../../authorisation/debits';
import { usePorting } from '../flow';

export default function PortabilityDebitAuthorization(props: FlowProps) {
  const { draft, next, page } = usePorting(props);
  return (
    <DebitAuthorization
      navigation={props.navigation}
      progress={page.progress}
      leave={page.leave}
      load={() => findDebitTexts(draft.line?.codigoLinhaCredito)}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
