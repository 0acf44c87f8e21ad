/*
 * Shows a scanned payment with its amount and details, and pays it with the chosen card when the
 * customer presses the button. The payment arrives complete in the route's parameters, while the
 * card has to be looked up from them.
 */
import type { ScreenProps } from '@/core/navigation';
import { Button } from '@/design-system/components/press/Button';
import { ScreenContainer } from '@/design-system/components/screen/ScreenContainer';
import { Title } from '@/design-system/components/text/Title';
import { actionOf, headOf } from '@/journeys/movement/movement';
import { Details } from '@/journeys/pages/Details';
import { type CardParams, useCard, WithCard } from '../store';
import type { PaymentData } from './operations';
import { detailsOf, payByCard, qrPaymentOf } from './pay';

export default function ConfirmPaymentWithQRCode({
  navigation,
  route: { params },
}: ScreenProps<CardParams & { paymentData: PaymentData }>) {
  const { paymentData: payment } = params;
  // There may be no card yet. The amount is shown regardless, but the button waits, since
  // `payByCard` needs the card.
  const card = useCard(params);
  return (
    <ScreenContainer
      header="Confirmar pagamento"
      footer={card && <Button label={actionOf(qrPaymentOf(payment))} onPress={() => payByCard(payment, card, navigation)} />}
    >
      <Title size="display">{headOf(qrPaymentOf(payment)).amount}</Title>
      <WithCard params={params}>{(card) => <Details details={detailsOf(payment, card)} />}</WithCard>
    </ScreenContainer>
  );
}
