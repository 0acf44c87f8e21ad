/*
 * Shows the notice before the payer leaves for the chosen institution, and replaces itself with
 * the payment's details after that.
 */
import { RedirectNotice } from '../open-finance/RedirectNotice';
import { PAYMENT_TYPE } from '../shared/codes';
import { type CheckoutProps, payingOf, useCheckout, useSolicitation } from './useCheckout';

export default function OpenFinanceRedirectScreen(props: CheckoutProps) {
  const { navigation } = props;
  const { flow, draft, close } = useCheckout(props);
  const { data: request } = useSolicitation(draft);
  // The notice needs both the charge and the brand from the draft; until they are there, nothing
  // is drawn.
  if (!request || !draft.brand) return null;
  return (
    <RedirectNotice
      title="Complete o pagamento na instituição de débito escolhida."
      brand={draft.brand}
      payment={payingOf(request, draft, PAYMENT_TYPE.PISP)}
      onLeft={(paymentNumber) => navigation.replace('CheckoutPaymentDetailsScreen', { flow, paymentNumber })}
      onClose={close}
    />
  );
}
