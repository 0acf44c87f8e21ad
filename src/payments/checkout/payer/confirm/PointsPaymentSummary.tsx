/*
 * Shows what a charge costs in points and how many the customer has, and pays with them. The
 * figures come with the price from `useConfirmation`, and `Confirmation` gets the order that sends
 * the payment, or none if the points are too few.
 */
import { Details, fact } from '@/journeys/pages/Details';
import { Note } from '@/journeys/pages/Note';
import { writePoints } from '@/journeys/source';
import { PAYMENT_TYPE } from '../../shared/codes';
import { confirmPointsPayment, startPayment } from '../operations';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { Confirmation } from './Confirmation';
import { startedBy } from './orders';
import { type Ordering, useConfirmation } from './useConfirmation';

/**
 * The payment is started first, because its number is needed to confirm it with the password, and
 * to look it up if the answer is lost.
 */
const withPoints: Ordering = async (paying) =>
  startedBy(
    () => startPayment(paying),
    (senhaConta, { numeroPagamento }) => confirmPointsPayment({ numeroPagamento, senhaConta }),
  );

export default function PointsPaymentSummary(props: CheckoutProps) {
  const confirmation = useConfirmation(useCheckout(props), PAYMENT_TYPE.PONTOS);
  // A balance equal to the cost is enough: 9,000 of 9,000 pays, 8,999 doesn't.
  const points = confirmation.values?.pontos;
  const cost = points && writePoints(points.quantidadePontos);
  // If the bank doesn't say how many points are needed and left, it checks this when the payment is sent.
  const isShort = points && points.saldoPontos < points.quantidadePontos;
  return (
    <Confirmation
      confirmation={confirmation}
      ordering={isShort ? undefined : withPoints}
      action={`Pagar com ${cost ?? 'pontos'}`}
    >
      <Details details={[...fact('Custa', cost), ...fact('Você tem', points && writePoints(points.saldoPontos))]} />
      {isShort && <Note>Seus pontos não bastam para esta cobrança. Volte e escolha outra forma de pagamento.</Note>}
    </Confirmation>
  );
}
