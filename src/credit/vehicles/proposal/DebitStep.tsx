import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { findDebitTexts } from '../../authorisation/debits';
import { lineCodeOf } from '../figures';
import { vehicleFlow } from './flow';

export default function DebitStep(props: FlowProps) {
  const { draft, next } = useFlow(vehicleFlow, props);
  return (
    <DebitAuthorization
      progress={80}
      navigation={props.navigation}
      load={() => findDebitTexts(lineCodeOf(draft))}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
