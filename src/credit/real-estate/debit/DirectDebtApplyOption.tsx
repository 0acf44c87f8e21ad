import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { DebitAuthorization } from '../../authorisation/DebitAuthorization';
import { findDebitTexts } from '../../authorisation/debits';
import { directDebitFlow, progressAt } from './flow';

export default function DirectDebtApplyOption(props: FlowProps) {
  const { draft, next } = useFlow(directDebitFlow, props);
  return (
    <DebitAuthorization
      progress={progressAt('DirectDebtApplyOption')}
      navigation={props.navigation}
      load={() => findDebitTexts(draft.operation?.lineCreditCode)}
      chosen={draft.debits}
      onConfirm={(debits) => void next({ debits })}
    />
  );
}
