import type { Navigation, ScreenProps } from '@/core/navigation';
import { scopedStore } from '@/core/state';
import { type CheckoutCard, toCheckoutCard } from './card';
import { listCards } from './operations';

/** Cards of this bank and saved cards of other banks. */
export const loadPaymentCards = async () => (await listCards()).map(toCheckoutCard);

type OnSelected = (card: CheckoutCard) => void;
const waiting = scopedStore('session', () => ({}) as Record<string, OnSelected | undefined>);
let choices = 0;

export type ChoiceProps<More = object> = ScreenProps<{ choice: string } & More>;

/**
 * Lets the customer choose a card from the list or enter a new one. `onSelected` is called after the screens have closed. For the
 * payment, `proveCard` returns what is needed.
 */
export function chooseCard(screen: 'PaymentCardListScreen' | 'PaymentCardForm', navigation: Navigation, onSelected: OnSelected) {
  choices += 1;
  waiting.setState({ [choices]: onSelected });
  navigation.push(screen, { choice: String(choices) });
}

export function selectCard(card: CheckoutCard, { navigation, route }: ChoiceProps) {
  const { choice } = route.params;
  const open = navigation.getState().routes.filter(({ params }) => params?.choice === choice);
  if (open.length === 0) return;
  navigation.pop(open.length);
  waiting.getState()[choice]?.(card);
}
