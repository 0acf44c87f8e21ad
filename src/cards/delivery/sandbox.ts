/*
 * Plays the bank's part in deliveries. Progress isn't stored: tracking and notices are worked out
 * from a customer's shipments and the clock whenever they are asked for. Both use the same arrival
 * time and the same release text, so a notice appears when the tracking shows the arrival.
 * Addresses serve the address requests, and also give the destination text for an order.
 */
import { BUNDLES } from '@/core/bundles/names';
import { shift } from '@/core/date/shift';
import { type DeliveryAddress, describeDelivery, TIPO_ENDERECO_PRINCIPAL } from '@/journeys/address/delivery';
import {
  ANY,
  addresseeOf,
  addressesOf,
  answer,
  arrivalOf,
  CATEGORIES,
  type Customer,
  dayText,
  type FeatureSandbox,
  type MenuEntry,
  mainAddressOf,
  openCard,
  refuse,
  type Shipment,
} from '@/sandbox';
import { cardOfAccount } from '../store/sandbox';
import { getCardAddresses, requestCardTracking, requestClientAddresses, type Tracking } from './operations';

/**
 * The position is also the number of days since the order: received on day 0, produced on day 1,
 * on its way on day 2.
 */
const STAGES = ['Pedido recebido', 'Cartão produzido', 'A caminho'];

const OTHER_ADDRESS = 2;

/**
 * The main address is recognised by identity, so an equal copy of it would be listed as another
 * address.
 */
export const deliveryAddressesOf = (customer: Customer): DeliveryAddress[] =>
  addressesOf(customer).map((address) => ({
    ...address,
    codigoSequencialEndereco: address.numeroSequencialEndereco,
    codigoTipoEndereco: address === mainAddressOf(customer) ? TIPO_ENDERECO_PRINCIPAL : OTHER_ADDRESS,
  }));

/** Without a number, the card is sent to the branch. */
export function destinationOf(customer: Customer, number?: number): string {
  // Only undefined means the branch. Any other number has to match an address, or the order is
  // refused.
  if (number === undefined) return 'Agência de relacionamento';
  const address = deliveryAddressesOf(customer).find(({ codigoSequencialEndereco }) => codigoSequencialEndereco === number);
  if (!address) throw refuse(422, 'Endereço não encontrado');
  return describeDelivery(address);
}

/** Additional cards are released by the people who use them. */
const releaseText = ({ plastic, bearer, name }: Shipment) =>
  plastic.kind === 'additional'
    ? `${bearer} libera o adicional final ${plastic.ending} no próprio celular.`
    : `Libere o ${name} final ${plastic.ending} para começar a usar.`;

/**
 * Describes a shipment as it stands at the given time. One day after the order, the first two
 * stages are listed and the third isn't yet.
 */
function trackingOf(shipment: Shipment, numeroPedido: number, now: Date): Tracking {
  const stages = STAGES.map((textoEvento, days) => ({ date: shift(shipment.ordered, days, 'd'), textoEvento }));
  const { card, plastic } = shipment;
  // The shipped plastic can belong to the card or to one of its extras, so all of them are
  // searched by number. If none has that number any more, there is nothing left to release and no
  // notice.
  const isWaiting = [card, ...card.extras].some(({ number, awaitsRelease }) => awaitsRelease && number === plastic.number);
  const textoAvisoRecebimento = isWaiting ? releaseText(shipment) : undefined;
  // The notice hangs on the arrival, so the filter below hides it until the card is there.
  const arrival = { date: arrivalOf(shipment), textoEvento: 'Entregue', textoAvisoRecebimento };
  // Filtering comes before the dates become text, because text with the day in front can't be
  // compared in order of time. An event at exactly this time counts as past.
  const events = [...stages, arrival]
    .filter(({ date }) => date <= now)
    .map(({ date, ...event }) => ({ ...event, dataEvento: dayText(date) }));
  // Dropping the day and its slash from "DD/MM/YYYY" leaves "MM/YYYY". The Set keeps the order of
  // first appearance. For an order on the last day of a month, the first stage falls in one month
  // and the next in another, which gives two groups.
  const months = [...new Set(events.map(({ dataEvento }) => dataEvento.slice(3)))];
  return {
    numeroPedido,
    nomeModalidade: shipment.name,
    quatroUltimosDigitosCartao: plastic.ending,
    nomePersonalizadoPortador: shipment.bearer,
    textoEnderecoEntrega: shipment.address,
    dataPrevisaoEntrega: arrivalOf(shipment) > now ? dayText(arrivalOf(shipment)) : undefined,
    historicoEmbossamento: months.map((month) => ({ eventosMes: events.filter(({ dataEvento }) => dataEvento.endsWith(month)) })),
  };
}

/**
 * The card addresses are those of the account's owner, who needn't be the customer asking. Order
 * numbers count down: of three shipments, the first gets 3 and the last 1. A fourth put in front
 * would get 4 and leave the others as they are, which matters because orders are told apart by
 * this number.
 */
export const answers = [
  answer(requestClientAddresses, ({ customer }) => ({ centralCartoesV2: { enderecos: deliveryAddressesOf(customer) } })),
  answer(getCardAddresses, ({ customer, body }) => deliveryAddressesOf(cardOfAccount(customer, body.numeroContaCartao).owner), {
    fields: { numeroContaCartao: ANY },
  }),
  answer(requestCardTracking, ({ customer, bank }) => ({
    listaRastreio: customer.shipments.map((each, index, all) => trackingOf(each, all.length - index, bank.clock.now())),
  })),
];

/**
 * Shared by the operation and the notices, so that a notice about an additional card leads to the
 * tracking page.
 */
const OPERATION = 'entregaCartao';

export const operations: FeatureSandbox['operations'] = [
  { opr: OPERATION, rn: true, target: 'TrackingCards', targetBundle: BUNDLES.CARTAO, loginRequired: true },
];

/**
 * Built anew on each call from the shipments that have arrived by now. The code comes from the
 * plastic's number, so the same plastic gives the same code each time.
 */
export const notices: FeatureSandbox['notices'] = ({ customers, clock }) =>
  Object.values(customers).flatMap((customer) =>
    customer.shipments
      .filter((shipment) => arrivalOf(shipment) <= clock.now())
      .map((shipment) => ({
        ...CATEGORIES.notice,
        code: `E${shipment.plastic.number}`,
        to: addresseeOf(customer, shipment),
        date: arrivalOf(shipment),
        titulo: shipment.plastic.kind === 'additional' ? 'O cartão adicional chegou' : 'Seu cartão chegou',
        mensagem: releaseText(shipment),
        // Additional cards are released by the people who use them, so there is nothing to do but read.
        opens: shipment.plastic.kind === 'additional' ? { opr: OPERATION } : openCard(shipment.card),
      })),
  );

export const menu: MenuEntry[] = [{ group: 'Cartões', place: 40, text: 'Acompanhar entrega', screen: 'TrackingCards' }];
