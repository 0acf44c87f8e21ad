import type { FlowProps } from '@/journeys/flow/flow';
import { CheckoutScreen } from '../CheckoutScreen';
import { useCheckout } from '../useCheckout';
import { useAccounts } from './AccountLine';
import { SourceOptions } from './SourceOptions';

export default function PaymentDebitAccountSelection(props: FlowProps) {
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
