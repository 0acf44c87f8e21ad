/*
 * Shows the refund's amount, expected day and destination from the flow's draft, and schedules it
 * when the customer presses the button. The request goes through order, which gets one function to
 * send it, one to look up whether it took effect and one to tell of a refusal. Only a truthy
 * result leads on to the success screen.
 */
import { KovBundleNavigation } from '@/core/bundles';
import { Money } from '@/core/text';
import { KovUser } from '@/core/user';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { AmountHead } from '@/journeys/amounts/AmountHead';
import { type FlowProps, useFlow } from '@/journeys/flow/flow';
import { actionOf, headOf, lacksAmount, type Movement } from '@/journeys/movement/movement';
import { order } from '@/journeys/order/order';
import { Details } from '@/journeys/pages/Details';
import { alertError } from '@/journeys/task/run';
import { isSamePlace, withSavingsNumber } from './account';
import { describeDestination } from './destinations';
import { refundFlow } from './flow';
import { HEADING } from './IRFRefundSchedule';
import { findRefund, scheduleRefund } from './operations';

export default function IRFRefundConfirmation(props: FlowProps) {
  const { draft, finish } = useFlow(refundFlow, props);
  const { refund, data } = draft;
  // An earlier step must have filled the draft; without a refund or a destination nothing is
  // drawn.
  if (!refund || !data) return null;
  const movement: Movement = { does: 'receive', amount: Money.cents(refund.valorRestituicao) };

  const confirm = async () => {
    // Both send and lookUp use this converted form, in which a savings account carries its full
    // number, so the comparison is made with what was really sent.
    const sent = withSavingsNumber(data);
    const done = await order<object>({
      repeatable: true,
      send: () => scheduleRefund({ ...sent, codigoCliente: KovUser.mci || undefined }),
      async lookUp() {
        const { restituicao } = await findRefund();
        // Finding a refund proves nothing by itself, since it existed before the request; it
        // counts only if its destination is the one sent.
        return restituicao && isSamePlace(restituicao, sent) ? restituicao : undefined;
      },
      // There is no other try, because the refund may already have been paid.
      tell: (refusal) => alertError(refusal, { title: 'Opa...', leave: KovBundleNavigation.closeBundle }),
    });
    if (!done) return;
    // Passes on the draft's destination, not the converted one that was sent, under both names
    // that the success screen's type requires.
    finish('RefundSuccess', {}, { refund: { ...refund, data, value: data } });
  };

  return (
    <ScreenContainer
      header={HEADING}
      footer={
        <Button label={lacksAmount(movement) ? 'Receber aqui' : `${actionOf(movement)} aqui`} onPress={() => void confirm()} />
      }
    >
      {!lacksAmount(movement) && (
        <AmountHead
          amount={headOf(movement).amount}
          text={refund.dataPrevistaPagamento && `Previsto para ${refund.dataPrevistaPagamento}`}
        />
      )}
      <Details title="Onde você vai receber" details={describeDestination(draft)} />
    </ScreenContainer>
  );
}
