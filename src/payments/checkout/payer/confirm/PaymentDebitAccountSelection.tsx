/*
 * Lists the accounts that can be debited, writes the chosen one to the checkout's draft and
 * returns. `select` receives a position, so `accounts` must reach the options unfiltered and in
 * the same order.
 */
import { CheckoutScreen } from '../CheckoutScreen';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { useAccounts } from './AccountLine';
import { SourceOptions } from './SourceOptions';

export default function PaymentDebitAccountSelection(props: CheckoutProps) {
  const checkout = useCheckout(props);
  const { accounts, chosen } = useAccounts(checkout.draft);
  function select(place: number) {
    checkout.change({ account: accounts[place] });
    props.navigation.goBack();
  }
  return (
    <CheckoutScreen checkout={checkout} title="Conta para débito">
      {() => <SourceOptions label="Conta para débito" sources={accounts} chosen={chosen} onSelect={select} />}
    </CheckoutScreen>
  );
}
