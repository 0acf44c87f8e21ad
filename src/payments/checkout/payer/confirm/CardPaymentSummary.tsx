/*
 * Confirms a payment by credit card, either one of the customer's own or another one. The card and
 * the instalment plan come from hooks that read the checkout, and byCard turns both into the order
 * that runs after the password is entered. While a card, enough limit or a needed plan is missing,
 * there is no order and so no button to sign with.
 */
import type { ReactNode } from 'react';
import type { Navigation } from '@/core/navigation';
import { Money } from '@/core/text';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useReais } from '@/journeys/amounts/amounts';
import { CardRows } from '@/journeys/pages/CardRows';
import { Loaded } from '@/journeys/pages/Loaded';
import { Message } from '@/journeys/pages/Message';
import { Note } from '@/journeys/pages/Note';
import { type CardPlan, describeSource } from '@/journeys/source';
import { type CheckoutCard, cardSource, isSaved, listedRecordOf } from '../../cards/card';
import { chooseCard } from '../../cards/choice';
import { proveCard, releaseProof, revealProof } from '../../cards/codes';
import { PAYMENT_TYPE } from '../../shared/codes';
import { chooseOtherCard } from '../openKind';
import { confirmCardPayment, startPayment } from '../operations';
import { takesOtherCards } from '../payer';
import { type Checkout, type CheckoutProps, useCheckout } from '../useCheckout';
import { Confirmation } from './Confirmation';
import { startedBy } from './orders';
import { useCards } from './useCards';
import { type Ordering, useConfirmation } from './useConfirmation';
import { usePlans } from './usePlans';

/**
 * Takes the card and plan first and the payment later, so the screen can prepare the order while
 * drawing and nothing is sent until the password is there.
 */
const byCard =
  (card: CheckoutCard, plan?: CardPlan): Ordering =>
  async (paying) => {
    const proof = await proveCard(card);
    // Without a proof the order ends here, before startPayment is called, so no payment has been
    // opened.
    if (!proof) return undefined;
    // No plan means a single instalment.
    const chosen = { ...listedRecordOf(card), quantidadeParcelas: plan?.count ?? 1 };
    return {
      card,
      plan,
      // The proof is given back however the payment ends. The error goes along only after a
      // refusal, so releaseProof can tell that case from the others.
      onEnd: (ending) => releaseProof(card, proof, ending.kind === 'refused' ? ending.error : undefined),
      ...startedBy(
        () => startPayment(paying),
        (senhaConta, { numeroPagamento }) =>
          confirmCardPayment({ ...chosen, numeroPagamento, senhaConta, ...revealProof(proof) }),
      ),
    };
  };

export default function CardPaymentSummary(props: CheckoutProps) {
  return <CardConfirmation checkout={useCheckout(props)} navigation={props.navigation} />;
}

interface Props {
  checkout: Checkout;
  navigation: Navigation;
  head?: ReactNode;
  /** Lets the customer choose from all cards, even outside of the pilot. */
  takesAnyCard?: boolean;
}

export function CardConfirmation({ checkout, navigation, head, takesAnyCard }: Props) {
  const { query, own, chosen: card } = useCards(checkout.draft);
  // A saved card is paid as a third party's card, any other as CARTAO. Before a card is chosen,
  // CARTAO applies too.
  const confirmation = useConfirmation(checkout, card && isSaved(card) ? PAYMENT_TYPE.CARTAO_TERCEIROS : PAYMENT_TYPE.CARTAO);
  const { request } = confirmation;
  const { plan, isMissing, line, options, scrollRef } = usePlans(confirmation.values);
  const reais = useReais();
  const source = card && describeSource(cardSource(card), reais);
  const limit = card && cardSource(card).limitLeft;
  // Both sides are in cents: with 5000 left, a price of 50.00 passes and 50.01 doesn't. A card
  // without a known limit is never stopped here, and before the price is loaded it counts as 0.
  const isTooLow = limit !== undefined && limit < Money.cents(confirmation.values?.valorFimCalculado ?? 0);

  const take = (chosen: CheckoutCard) => checkout.change({ card: chosen });
  // With takesAnyCard the list of all cards opens directly; otherwise chooseOtherCard decides the
  // way. Both put the chosen card into the draft through take.
  const other = () =>
    takesAnyCard ? chooseCard('PaymentCardListScreen', navigation, take) : void chooseOtherCard(navigation, take);
  // Customers with own cards choose among these first. If they have none, or if any card is
  // accepted, the tap leads straight to the other cards.
  const changeCard =
    own.length > 0 && !takesAnyCard
      ? () => checkout.go('PaymentCreditCardSelection', { solicitationData: request, card: card ?? checkout.draft.card })
      : other;

  return (
    <Confirmation
      confirmation={confirmation}
      ordering={card && !isTooLow && !isMissing ? byCard(card, plan) : undefined}
      head={head}
      means={{ card, plan }}
      scrollRef={scrollRef}
      more={options}
    >
      {/* A card that has just been typed can pay even if the others can't be listed. */}
      <Loaded query={{ ...query, data: query.data ?? (card && []) }} what="seus cartões">
        {() =>
          source || own.length > 0 ? (
            <CardRows>
              <NavigationLine
                label={source?.label ?? 'Escolha um cartão'}
                description={source?.description}
                prefixIconProps={{ name: source?.iconName ?? 'credit-card' }}
                accessibilityHint="Trocar de cartão"
                onPress={changeCard}
              />
              {line}
              {isTooLow && <Note>O limite deste cartão não cobre a cobrança. Escolha outro.</Note>}
            </CardRows>
          ) : (
            <Message
              iconName="credit-card"
              title="Você não tem cartão de crédito Kovara disponível"
              text="Cartões bloqueados ou com faturas vencidas não pagam cobranças. Volte e escolha outra forma de pagamento."
              action={
                takesAnyCard || (request && takesOtherCards(request)) ? { label: 'Usar outro cartão', onPress: other } : undefined
              }
            />
          )
        }
      </Loaded>
    </Confirmation>
  );
}
