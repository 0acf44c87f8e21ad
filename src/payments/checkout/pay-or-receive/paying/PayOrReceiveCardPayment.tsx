/*
 * Pays a request by card with the shared checkout and steps in only once a payment comes back. It
 * wraps the paid function of useCheckout: an incomplete payment goes on to the original, while a
 * complete one is reported to analytics and turned into the params of the result screen.
 */
import type { ScreenProps } from '@/core/navigation';
import { inReais, Money } from '@/core/text';
import { CardConfirmation } from '../../payer/confirm/CardPaymentSummary';
import { type Checkout, type CheckoutProps, useCheckout } from '../../payer/useCheckout';
import { isPaid } from '../../shared/payment-state';
import { sendPaymentSuccessEvent } from './options';
import type { PayingSuccess } from './PayOrReceivePayingSuccess';
import { ReceiverSummary } from './ReceiverSummary';

interface Params extends Pick<PayingSuccess, 'profileUserDataParms' | 'transactionName' | 'value'> {
  /** Return true if the caller shows the result itself. */
  onPaymentSuccess?(success: PayingSuccess): unknown;
}

/** The checkout's screen for card payments, with a different header and result. */
export default function PayOrReceiveCardPayment(props: CheckoutProps & ScreenProps<Params>) {
  const { navigation } = props;
  const { profileUserDataParms, transactionName, value, onPaymentSuccess } = props.route.params;
  const { nomeClienteDestino: name, fotoClienteDestino: photo } = profileUserDataParms;
  const checkout = useCheckout(props);

  const paid: Checkout['paid'] = (payment, means = {}) => {
    if (!isPaid(payment)) return checkout.paid(payment, means);
    const { card, plan } = means;
    // Without a plan, this counts as one instalment of the whole value. A plan's 10,955 cents
    // become 109.55, while value stays at 100.
    const instalments = { installments: plan?.count ?? 1, installmentValue: plan ? Money.reais(plan.each) : value };
    const success = { card, profileUserDataParms, transactionName, value, payment, ...instalments };
    sendPaymentSuccessEvent();
    // Replaces this screen so that going back from the result doesn't lead to a request that is
    // already paid.
    if (!onPaymentSuccess?.(success)) navigation.replace('PayOrReceivePayingSuccess', success);
  };

  const head = (
    <ReceiverSummary name={name} photo={photo} title={transactionName} text={`${name} · Kovara`} amount={inReais(value)} />
  );
  return <CardConfirmation takesAnyCard checkout={{ ...checkout, paid }} navigation={navigation} head={head} />;
}
