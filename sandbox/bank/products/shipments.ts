import { shift } from '@/core/date/shift';
import type { Clock } from '../clock';
import type { Customer } from '../customers';
import { dayText } from '../days';
import { refuse } from '../requests/refuse';
import { type Card, newPlastic, type Plastic, renumber } from './cards';

export const DAYS_ON_ITS_WAY = 5;

/** A card that the bank has sent to a customer. */
export interface Shipment {
  card: Card;
  /** The number that it had when it was sent. Another card may have replaced it since. */
  plastic: Pick<Plastic, 'kind' | 'number' | 'ending'>;
  /** The names of the card and its user, as printed on it. */
  name: string;
  bearer: string;
  address: string;
  ordered: Date;
}

type Timed = { clock: Clock };

export const arrivalOf = ({ ordered }: Pick<Shipment, 'ordered'>) => shift(ordered, DAYS_ON_ITS_WAY, 'd');

export type Parcel = Pick<Shipment, 'card' | 'address'> & Partial<Shipment>;

export function ship({ clock }: Timed, { card, plastic = card, ...parcel }: Parcel): Shipment {
  const { kind, number, ending } = plastic;
  const sent = { card, plastic: { kind, number, ending } };
  const shipment = { ...sent, name: card.name, bearer: card.holder.name, ordered: clock.now(), ...parcel };
  card.owner.shipments.unshift(shipment);
  return shipment;
}

/** Whoever hasn't got the card yet can't release it. */
export function checkArrived({ shipments }: Customer, plastic: Plastic, now: Date): void {
  const parcel = shipments.find((sent) => sent.plastic.number === plastic.number && arrivalOf(sent) > now);
  if (parcel) throw refuse(422, 'Este cartão ainda não chegou', { providencia: `Ele chega até ${dayText(arrivalOf(parcel))}.` });
}

export const isBeingReplaced = (card: Card, now: Date): boolean =>
  card.owner.shipments.some((sent) => sent.card === card && sent.plastic.kind === 'main' && arrivalOf(sent) > now);

/** Only one replacement at a time can be on its way. */
export function checkNoneIsComing(card: Card, now: Date): void {
  if (isBeingReplaced(card, now))
    throw refuse(422, 'Já existe um cartão a caminho', { providencia: 'Acompanhe a entrega antes de pedir outro.' });
}

/**
 * Sends a replacement card once `pay` has succeeded. The present card works until the new one arrives. A card of another kind can
 * have other `terms`.
 */
export function replacePlastic(
  { clock }: Timed,
  { terms, ...parcel }: Parcel & { terms?: Partial<Card> },
  pay?: () => void,
): void {
  const { card } = parcel;
  checkNoneIsComing(card, clock.now());
  pay?.();
  const plastic = newPlastic('main');
  const shipment = ship({ clock }, { ...parcel, plastic });
  clock.at(arrivalOf(shipment), () => {
    // What the customer has chosen for the present card also holds for the new one.
    const { isContactless, worksAbroad } = card;
    renumber(clock, card, plastic);
    Object.assign(card, terms, { isContactless, worksAbroad, name: shipment.name, awaitsRelease: true });
  });
}
