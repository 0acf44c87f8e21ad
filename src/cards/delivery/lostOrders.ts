import type { Navigation } from '@/core/navigation';
import { foldText } from '@/design-system/search/matchesText';
import type { Movement } from '@/journeys/movement/movement';
import { newIn } from '@/journeys/order/newIn';
import { type Card, loadCards, nameCard } from '../store';
import { requestCardTracking } from './operations';
import { showCentre, showDeliveries } from './tellOrdered';

const DONE = { indicadorEfetivacaoTransacao: 'S' };

const isSame = (text = '', other = '') => foldText(text) === foldText(other);

/** What customers confirm, with the card that it's about: the same for another card is something else. */
export const forCard = (action: Movement | string, card: Card): Movement | string =>
  typeof action === 'string' ? `${action} para ${card.name}` : { ...action, payee: nameCard(card) };

/** For an order of a card that is sent. If the answer gets lost, the deliveries tell whether it's on its way. */
export function seenInDeliveries(
  navigation: Navigation,
  wanted: Pick<Card, 'numeroContaCartao' | 'name' | 'nomePersonalizadoPortador'>,
) {
  const { name, nomePersonalizadoPortador: bearer } = wanted;
  return {
    leave: () => showDeliveries(navigation, wanted.numeroContaCartao),
    ...newIn(
      requestCardTracking,
      ({ numeroPedido }) => numeroPedido,
      (sent) => isSame(sent.nomeModalidade, name) && (!bearer || isSame(sent.nomePersonalizadoPortador, bearer)),
      () => DONE,
    ),
  };
}

/** For an order of a card that is in the list at once. */
export const seenInCards = (navigation: Navigation, isOrdered: (card: Card) => boolean) => ({
  leave: () => showCentre(navigation),
  ...newIn(
    async () => (await loadCards()).cards,
    ({ id }) => id,
    isOrdered,
    ({ numeroContaCartao }) => ({ ...DONE, numeroContaCartao }),
  ),
});
