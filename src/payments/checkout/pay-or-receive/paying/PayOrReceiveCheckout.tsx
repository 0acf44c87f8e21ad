/*
 * Loads a request by its id or QR code and lets the customer choose how to pay it. Customers in
 * the pilot are passed on to the newer checkout as soon as the request is there; for others the
 * options appear on this page.
 */
import { useEffect } from 'react';
import { inPilot } from '@/core/features';
import type { ScreenProps } from '@/core/navigation';
import { useAnswer } from '@/core/query';
import { goHome } from '@/journeys/flow/goHome';
import { Loaded } from '@/journeys/pages/Loaded';
import { CheckoutPage } from '../../shared/CheckoutPage';
import { checkoutParameters } from './openOption';
import { findRequestToPay } from './operations';
import { PAY_OR_RECEIVE_NEW_CHECKOUT } from './options';
import { PayOrReceivePaymentOptions } from './PayOrReceivePaymentOptions';

/** Links can be forged, so only the request's id is used. Amount and recipient are loaded from the bank. */
type Props = ScreenProps<{ paymentID?: number | string; qrcode?: string; flow?: string }>;

export default function PayOrReceiveCheckout({ navigation, route: { params } }: Props) {
  const named = { paymentID: params.paymentID, qrcode: params.qrcode };
  const query = useAnswer(findRequestToPay, named);
  const isPix = params.flow === 'PIX';

  const isNew = inPilot(PAY_OR_RECEIVE_NEW_CHECKOUT);
  // Undefined while loading and outside the pilot, so the effect does nothing in either case.
  const handedOver = isNew ? query.data : undefined;
  // Replaces this screen, since going back to it would only hand the request over again.
  useEffect(() => {
    if (handedOver) navigation.replace('CheckoutPayment', checkoutParameters(handedOver));
  }, [handedOver, navigation]);

  return (
    <CheckoutPage title={isPix ? 'Fazer pagamento' : 'Pagar ou Receber'} onClose={goHome}>
      <Loaded query={query}>
        {(request) => (isNew ? null : <PayOrReceivePaymentOptions request={request} isPix={isPix} navigation={navigation} />)}
      </Loaded>
    </CheckoutPage>
  );
}
