import { KovNavigation, type Navigation, type Route, routeTo } from '@/core/navigation';
import type { Result } from '@/journeys/pages/ResultScreen';
import { showPage } from '../pages';

/** For cards that replace one. When that one stops working is up to the bank. */
export const RELEASE_NEW_CARD = 'Quando o novo cartão chegar, libere-o aqui no aplicativo.';

interface Ordered extends Pick<Result, 'title' | 'text' | 'details'> {
  /** The card that is selected in the card centre afterwards. */
  cardAccountNumber?: number;
  /** False for digital cards, which aren't sent. */
  isSent?: boolean;
}

const centreOf = (cardAccountNumber?: number): Route => routeTo('CardCentralV2', { cardAccountNumber });

// From these screens, customers can't go back into the steps of a request.
export const showCentre = (navigation: Navigation, cardAccountNumber?: number) =>
  KovNavigation.reset(0, [centreOf(cardAccountNumber)], navigation);
export const showDeliveries = (navigation: Navigation, cardAccountNumber?: number) =>
  KovNavigation.reset(1, [centreOf(cardAccountNumber), routeTo('TrackingCards')], navigation);

/** The result of any request for a card. It leads to the card centre, wherever the request began. */
export function tellOrdered(navigation: Navigation, { cardAccountNumber, isSent = true, ...result }: Ordered) {
  const onClose = () => showCentre(navigation, cardAccountNumber);
  const toCards = { label: 'Ver meus cartões' };
  const toTracking = { label: 'Acompanhar entrega', onPress: () => showDeliveries(navigation, cardAccountNumber) };
  const steps = isSent ? { next: toTracking, other: toCards } : { next: toCards };
  showPage(navigation, 'FeedbackFlow', { ...result, ...steps, onClose });
}
