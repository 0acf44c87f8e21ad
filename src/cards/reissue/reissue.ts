/*
 * Holds the draft of a card replacement, the texts that describe it and the order itself. The
 * flow's pages fill in a `Reissue`, `actionFor` and `detailsOf` put it into words, and
 * `orderReissue` asks for the card password, sends the order and shows the result. Whether the
 * draft has an address decides how the order is looked for and what the customer is told.
 */
import type { Navigation } from '@/core/navigation';
import { writeMoney } from '@/core/text';
import { type Delivery, describeDelivery } from '@/journeys/address/delivery';
import { defineFlow } from '@/journeys/flow/flow';
import type { Movement } from '@/journeys/movement/movement';
import { fact } from '@/journeys/pages/Details';
import { signWithCard } from '../credential';
import { forCard, seenInCards, seenInDeliveries } from '../delivery/lostOrders';
import { RELEASE_NEW_CARD, tellOrdered } from '../delivery/tellOrdered';
import { type Card, type CardParams, isDigital, keyOf, nameCard } from '../store';
import { type Fare, requestCardReissue } from './operations';

/** Replacing a digital card needs no address and costs nothing. */
export interface Reissue extends CardParams {
  /**
   * Its absence means a digital card to `orderReissue`, so a physical card must have one by then.
   */
  address?: Delivery;
  fare?: Fare;
}

export const reissueFlow = defineFlow<Reissue>({ steps: [{ name: 'ReissueCard' }, { name: 'ConfirmReissueCard' }] });

/** The button, and the title of the question for the password. */
export const actionFor = ({ fare }: Reissue): string | Movement =>
  fare?.extemptFare === false ? { does: 'order', amount: fare.reissueFare } : 'Solicitar segunda via';

/**
 * The flag decides, not the amount: the sandbox sends its fee of 1500 cents even for exempt cards,
 * and those must read "Grátis".
 */
const writeFare = ({ extemptFare, reissueFare }: Fare) => (extemptFare ? 'Grátis' : writeMoney(reissueFare));

export const detailsOf = (card: Card, { address, fare }: Reissue) => [
  ...fact('Cartão', nameCard(card)),
  ...fact('Entrega', address && describeDelivery(address)),
  ...fact('Tarifa', fare && writeFare(fare)),
];

export async function orderReissue(card: Card, reissue: Reissue, navigation: Navigation) {
  const { address } = reissue;
  // If the response is lost, the order is looked for among the deliveries when there is an
  // address, and otherwise among the cards, as a digital card of the same account.
  const done = await signWithCard(card, {
    title: forCard(actionFor(reissue), card),
    ...(address
      ? seenInDeliveries(navigation, card)
      : seenInCards(navigation, (each) => isDigital(each) && each.numeroContaCartao === card.numeroContaCartao)),
    // The address's sequence number travels as `codigoTipoEnvioPlastico`, whatever that name
    // suggests; the sandbox finds the destination by it. It is undefined for digital cards.
    send: (entradaValidacaoSenha6) =>
      requestCardReissue({
        ...keyOf(card),
        numeroSequencialTitularidadePortador: card.numeroSequencialTitularidadePortador,
        codigoTipoEnvioPlastico: address?.codigoSequencialEndereco,
        entradaValidacaoSenha6,
      }),
  });
  // Without a completed order there is nothing to announce, and the customer stays in the flow.
  if (!done) return;
  tellOrdered(navigation, {
    cardAccountNumber: card.numeroContaCartao,
    isSent: Boolean(address),
    title: address ? 'Segunda via pedida' : 'Seu cartão digital tem um novo número',
    text: address ? RELEASE_NEW_CARD : 'Atualize-o nas suas assinaturas e carteiras.',
    details: address && detailsOf(card, reissue),
  });
}
