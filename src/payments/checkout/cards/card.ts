import { capitalizeWords, Money } from '@/core/text';
import { holdSecret, readSecret } from '@/core/user';
import { BALANCE_TYPES, type PaymentSource } from '@/journeys/source/source';
import { CARD_STATE, type CardRecord } from './operations';

/** The order matters when a brand is looked up by name. */
export const CARD_ADMINISTRATOR = { VISA: 'VISA', MASTER: 'MASTER', DINERS: 'DINERS', AMEX: 'AMEX', ELO: 'ELO' } as const;
const { AMEX, DINERS } = CARD_ADMINISTRATOR;

/** "Mastercard Gold" becomes `MASTER`. Unknown names are returned unchanged. */
export const getCardAdministrator = (name = ''): string =>
  Object.values(CARD_ADMINISTRATOR).find((brand) => name.toUpperCase().includes(brand)) ?? name;

export const getNumberOfDigits = (brand: string) => (brand === DINERS ? 14 : brand === AMEX ? 15 : 16);

type Numbered = Pick<CardRecord, 'numeroPlastico' | 'nomeBandeiraPlastico'>;

export const getCardLastDigits = ({ numeroPlastico = '', nomeBandeiraPlastico }: Numbered) =>
  String(numeroPlastico).slice(getCardAdministrator(nomeBandeiraPlastico) === AMEX ? -5 : -4);

export function getMaskedCardNumbers(card: Numbered): string {
  const last = getCardLastDigits(card);
  const hidden = getNumberOfDigits(getCardAdministrator(card.nomeBandeiraPlastico)) - last.length;
  return '•'.repeat(hidden).replace(/.{1,4}/g, '$& ') + last;
}

export const CVV_LENGTH_AMEX = 4;
export const CVV_LENGTH_DEFAULT = 3;

export const cvvLengthOf = (typedNumber: string) => (/^3[47]/.test(typedNumber) ? CVV_LENGTH_AMEX : CVV_LENGTH_DEFAULT);

/** Contains neither the full number nor the security code, so it can be part of a draft. */
export interface CheckoutCard extends Omit<CardRecord, 'numeroPlastico'> {
  id: string;
  numeroPlasticoMascarado: string;
  lastDigits: string;
  cvvLength: typeof CVV_LENGTH_AMEX | typeof CVV_LENGTH_DEFAULT;
}

/** The card as the bank has listed it, for the payment. It can contain the full number, so it mustn't be part of a draft. */
export const listedRecordOf = ({ id }: Pick<CheckoutCard, 'id'>): CardRecord =>
  JSON.parse(readSecret(`checkout card ${id}`) ?? '{}');

/** What stays the same whenever the bank lists a card. */
const identityOf = ({ numeroPlastico, nomeBandeiraPlastico, nomePersonalizado }: CardRecord) =>
  [numeroPlastico, nomeBandeiraPlastico, nomePersonalizado].join();

/** Returns the id for `listedRecordOf`. Two cards of this bank can end in the same digits, and the others may be hidden. */
function hold(id: string, record: CardRecord): string {
  const name = `checkout card ${id}`;
  const isOther = id.startsWith('0-') && readSecret(name) && identityOf(listedRecordOf({ id })) !== identityOf(record);
  if (isOther) return hold(`${id}+`, record);
  holdSecret(name, JSON.stringify(record));
  return id;
}

export function toCheckoutCard(record: CardRecord): CheckoutCard {
  const { numeroPlastico, ...card } = record;
  const { numeroSequencialPlasticoUsuario: place, nomeBandeiraPlastico: name } = card;
  const lastDigits = getCardLastDigits(record);
  return {
    ...card,
    // All cards of this bank have the number 0.
    id: hold(place ? String(place) : `0-${lastDigits}`, record),
    nomeAdministradorCartao: getCardAdministrator(card.nomeAdministradorCartao),
    nomeBandeiraPlastico: capitalizeWords(name),
    nomePersonalizado: card.cardHolder || card.nomePersonalizado,
    numeroPlasticoMascarado: getMaskedCardNumbers(record),
    lastDigits,
    cvvLength: getCardAdministrator(name) === AMEX ? CVV_LENGTH_AMEX : CVV_LENGTH_DEFAULT,
  };
}

export const isSaved = (card: CheckoutCard) => card.numeroSequencialPlasticoUsuario !== 0;

export const cardSource = (card: CheckoutCard): PaymentSource => ({
  kind: BALANCE_TYPES.CARTAO_CREDITO,
  name: card.nomeBandeiraPlastico,
  terms: card.nomePersonalizado,
  limitLeft: Money.cents(card.valorLimiteDisponivel),
  card: { id: card.id, ending: card.lastDigits, brand: card.nomeAdministradorCartao },
});

/** What happens when the customer presses a card in the list. */
export function stepFor({ codigoEstadoPlastico: state }: CheckoutCard, isCodeHeld: boolean) {
  if (state === CARD_STATE.VIP) return 'select';
  if (state === CARD_STATE.DESAFIO_SOLICITADO) return 'validate';
  if (!isCodeHeld) return 'ask for the code';
  if (state === CARD_STATE.TOKENIZADO) return 'revalidate';
  return state === CARD_STATE.ERROR || state === CARD_STATE.DESCONHECIDO ? 'refuse' : 'select';
}
