import { addressesOf } from '@/base/registration/addresses/sandbox';
import { shift } from '@/core/date/shift';
import { type DeliveryAddress, describeDelivery } from '@/journeys/address/delivery';
import {
  ANY,
  answer,
  type Bank,
  type Card,
  type Customer,
  dayText,
  type MenuEntry,
  newPlastic,
  type Plastic,
  refuse,
} from '@/sandbox';
import { cardOfAccount } from '../store/sandbox';
import { getCardAddresses, requestCardTracking, requestClientAddresses, type Tracking } from './operations';

const DAYS_ON_ITS_WAY = 5;
const STAGES = [
  [0, 'Pedido recebido'],
  [1, 'Cartão produzido'],
  [2, 'A caminho'],
  [DAYS_ON_ITS_WAY, 'Entregue'],
] as const;

interface Shipment {
  card: Card;
  plastic: Plastic;
  /** The names of the card and its user, as printed on it. */
  name: string;
  bearer: string;
  address: string;
  ordered: Date;
}

export const deliveryAddressesOf = (customer: Customer): DeliveryAddress[] =>
  addressesOf(customer).map((address) => ({ ...address, codigoSequencialEndereco: address.numeroSequencialEndereco }));

/** Without a number, the card is sent to the branch. */
export function destinationOf(customer: Customer, number?: number): string {
  if (number === undefined) return 'Agência de relacionamento';
  const address = deliveryAddressesOf(customer).find(({ codigoSequencialEndereco }) => codigoSequencialEndereco === number);
  if (!address) throw refuse(422, 'Endereço não encontrado');
  return describeDelivery(address);
}

/** Sample cards that wait for activation were delivered a few days ago. */
export const shipmentsOf = (customer: Customer, bank: Bank) =>
  customer.records('card shipments', (): Shipment[] =>
    customer.cards
      .filter(({ awaitsRelease }) => awaitsRelease)
      .map((card) => {
        const ordered = shift(bank.clock.now(), -7, 'd');
        return { card, plastic: card, name: card.name, bearer: card.holder.name, address: 'Endereço principal', ordered };
      }),
  );

export const arrivalOf = ({ ordered }: Pick<Shipment, 'ordered'>) => shift(ordered, DAYS_ON_ITS_WAY, 'd');

type Parcel = Pick<Shipment, 'card' | 'address'> & Partial<Shipment>;

export function ship(bank: Bank, { card, plastic = card, name = card.name, bearer = card.holder.name, address }: Parcel) {
  const shipment = { card, plastic, name, bearer, address, ordered: bank.clock.now() };
  shipmentsOf(card.owner, bank).unshift(shipment);
  return shipment;
}

/** Sends a replacement card once `pay` has succeeded. The present card works until the new one arrives. */
export function replacePlastic(bank: Bank, parcel: Parcel, pay?: () => void) {
  const { card } = parcel;
  const isOnItsWay = (sent: Shipment) => sent.card === card && sent.plastic.kind === 'main' && arrivalOf(sent) > bank.clock.now();
  if (shipmentsOf(card.owner, bank).some(isOnItsWay)) {
    throw refuse(422, 'Já existe um cartão a caminho', { providencia: 'Acompanhe a entrega antes de pedir outro.' });
  }
  pay?.();
  const shipment = ship(bank, { ...parcel, plastic: newPlastic('main') });
  bank.clock.at(arrivalOf(shipment), () => Object.assign(card, shipment.plastic, { name: shipment.name, awaitsRelease: true }));
}

function trackingOf(shipment: Shipment, numeroPedido: number, now: Date): Tracking {
  const events = STAGES.map(([days, textoEvento]) => ({ date: shift(shipment.ordered, days, 'd'), days, textoEvento }))
    .filter(({ date }) => date <= now)
    .map(({ date, days, textoEvento }) => ({
      dataEvento: dayText(date),
      textoEvento,
      textoAvisoRecebimento: days === DAYS_ON_ITS_WAY ? 'Recebido na portaria. Libere o cartão para começar a usar.' : undefined,
    }));
  const months = [...new Set(events.map(({ dataEvento }) => dataEvento.slice(3)))];
  return {
    numeroPedido,
    nomeModalidade: shipment.name,
    quatroUltimosDigitosCartao: shipment.plastic.ending,
    nomePortador: shipment.bearer,
    textoEnderecoEntrega: shipment.address,
    dataPrevisaoEntrega: arrivalOf(shipment) > now ? dayText(arrivalOf(shipment)) : undefined,
    historicoEmbossamento: months.map((month) => ({ eventosMes: events.filter(({ dataEvento }) => dataEvento.endsWith(month)) })),
  };
}

export const answers = [
  answer(requestClientAddresses, ({ customer }) => ({ centralCartoesV2: { enderecos: deliveryAddressesOf(customer) } })),
  answer(
    getCardAddresses,
    ({ customer, body }) => ({ enderecos: deliveryAddressesOf(cardOfAccount(customer, body.numeroContaCartao).owner) }),
    { fields: { numeroContaCartao: ANY } },
  ),
  answer(requestCardTracking, ({ customer, bank }) => ({
    listaRastreio: shipmentsOf(customer, bank).map((each, index, all) => trackingOf(each, all.length - index, bank.clock.now())),
  })),
];

export const menu: MenuEntry[] = [{ group: 'Cartões', place: 40, text: 'Acompanhar entrega', screen: 'TrackingCards' }];
