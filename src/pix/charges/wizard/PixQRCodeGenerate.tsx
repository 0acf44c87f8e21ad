/*
 * Chooses between the form for cash and the one for normal charges by the kind of the draft, and
 * passes the answers on to the next step. The button to go on is there only once the customer's
 * keys have been loaded and aren't empty.
 */
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { OwnKeyGate, useOwnKeys } from '../../keys';
import { isChange, isForCash } from '../charge';
import { CashForm } from './CashForm';
import { ChargeForm } from './ChargeForm';
import { ChargeStep } from './ChargeStep';
import { type ChargeParams, defineMultiPayment, newCharge, type PixRequestParams } from './draft';
import { explainChange, explainWithdrawal } from './explanations';
import { chargeFlow } from './flow';

/** First step for creating or changing a charge. */
export default function PixQRCodeGenerate(props: FlowProps<ChargeParams>) {
  const { draft, next } = useFlow(chargeFlow, props, newCharge);
  const hasKeys = Boolean(useOwnKeys().data?.length);
  const explainCash = isChange(draft) ? explainChange : explainWithdrawal;
  const Form = isForCash(draft) ? CashForm : ChargeForm;
  // The draft stores "single" but defineMultiPayment deals in "multiple", so the value is negated
  // on the way in and out.
  const submit = (answers: Partial<PixRequestParams>) =>
    void next({ ...answers, isSinglePayment: !defineMultiPayment(draft, !answers.isSinglePayment) });
  return (
    <ChargeStep draft={draft} canGoOn={hasKeys} onHelp={isForCash(draft) ? explainCash : undefined}>
      <OwnKeyGate purpose="charge" navigation={props.navigation}>
        {(keys) => <Form draft={draft} keys={keys} onSubmit={submit} />}
      </OwnKeyGate>
    </ChargeStep>
  );
}
