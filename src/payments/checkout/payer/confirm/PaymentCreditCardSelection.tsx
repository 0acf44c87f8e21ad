/*
 * Lets the payer replace the card of the checkout's draft. One of the bank's own cards is picked
 * from the list, and another one through the screens that `chooseOtherCard` opens. Both ways end
 * in `select`, which writes the card to the draft and returns to the previous screen.
 */
import { Button } from '@/design-system/components/press/Button';
import { type CheckoutCard, cardSource } from '../../cards/card';
import { CheckoutScreen } from '../CheckoutScreen';
import { chooseOtherCard } from '../openKind';
import { takesOtherCards } from '../payer';
import { type CheckoutProps, useCheckout } from '../useCheckout';
import { SourceOptions } from './SourceOptions';
import { useCards } from './useCards';

export default function PaymentCreditCardSelection(props: CheckoutProps) {
  const { navigation } = props;
  const checkout = useCheckout(props);
  const { own, chosen } = useCards(checkout.draft);
  function select(card: CheckoutCard) {
    checkout.change({ card });
    navigation.goBack();
  }
  // The footer needs the charge to tell whether it takes other cards. As long as the draft has
  // none, the button is left out.
  const { solicitationData: request } = checkout.draft;
  const other = () => void chooseOtherCard(navigation, select);
  return (
    <CheckoutScreen
      checkout={checkout}
      title="Cartões"
      footer={request && takesOtherCards(request) && <Button label="Usar outro cartão" kind="secondary" onPress={other} />}
    >
      {() => (
        <SourceOptions
          label="Cartão"
          sources={own.map(cardSource)}
          // Without a card in the draft, the one on the summary has disappeared, and no other may look chosen.
          chosen={checkout.draft.card && chosen && cardSource(chosen)}
          onSelect={(place) => select(own[place])}
        />
      )}
    </CheckoutScreen>
  );
}
