/*
 * Shows the bank's authorisation text from the draft and records that the company accepts it. The
 * flow includes this step only if termString is set, and it goes on to the documents once the
 * acceptance has been sent.
 */
import { Button } from '@/design-system/components/press/Button';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { order } from '@/journeys/order/order';
import { askToLeave } from '../../shared/askToLeave';
import { workingCapitalFlow } from '../flow';
import { GiroPage } from '../GiroPage';
import { acceptPreTerm } from '../operations';
import { Lines } from './Lines';

/** Each company agrees once to signing contracts in the app. */
export default function InitialContractingGiro(props: FlowProps) {
  const { draft, next } = useFlow(workingCapitalFlow, props);
  async function accept() {
    // Marked as repeatable because accepting twice has the same result as accepting once.
    const done = await order({ send: () => acceptPreTerm(), repeatable: true });
    // Without a completed order the flow stays here, as the documents step needs a proposal that's
    // waiting for signature.
    if (done) await next();
  }
  return (
    <GiroPage
      leave={askToLeave}
      progress={75}
      title="Antes de contratar"
      footer={<Button label="Autorizar e continuar" onPress={() => void accept()} />}
    >
      <Lines text={draft.termString} />
    </GiroPage>
  );
}
