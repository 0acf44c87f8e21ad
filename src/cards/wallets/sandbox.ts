/*
 * Plays the bank's side of the wallets in the sandbox: it keeps a list of tokens for each
 * customer, answers the requests that read or change it, and handles the one that a phone's wallet
 * sends. The list is kept in the customer's records, and all answers reach it through `tokensOf`.
 * A stored state isn't the last word, because `deviceOf` works out on each read whether the card's
 * history has ended the token.
 */
import type { Operation } from '@/core/request';
import {
  ANY,
  type Answer,
  answer,
  type Bank,
  type Card,
  type Customer,
  checkPassword,
  type Needs,
  refuse,
  type Session,
  WALLET_PATH,
} from '@/sandbox';
import { GooglePayDeviceTypeEnum, GooglePayStatusEnum as Status } from './device';
import {
  activateElo,
  activateVisa,
  type Device,
  getListOfDevices,
  reactivateDevice,
  removeDevice,
  suspendDevice,
} from './operations';

/** `phone` is the id of the phone that has added it. */
type Token = { card: Card; added: Date; device: Device; phone?: string };

const { phone, smartwatch } = GooglePayDeviceTypeEnum;

const samples = [
  ['Relógio de corrida', smartwatch, Status.ACTIVE],
  ['Celular do trabalho', phone, Status.INACTIVE],
  ['Tablet', phone, Status.PENDENT],
  ['Celular antigo', phone, Status.DELETED],
] as const;

/**
 * The sequence number is the index plus one, so a token added to the four samples gets 5. `moving`
 * turns the number back into a position, so tokens may only be appended, never taken out or
 * reordered.
 */
const tokenOf = (
  card: Card,
  added: Date,
  [nomeDispositivo, codigoTipoDispositivo, codigoEstado]: readonly [string, number, number],
  index: number,
): Token => ({
  card,
  added,
  device: {
    nomeDispositivo,
    codigoTipoDispositivo,
    codigoEstado,
    bandeira: card.brand,
    numeroSequencialToken: index + 1,
    codigoReferenciaPlastico: `P${card.id}`,
    ...(card.brand === 'VISA' && { codigoReferenciaToken: `T${card.id}-${index + 1}` }),
  },
});

/**
 * The samples all belong to the first card and are dated to the start of the bank, however late
 * the list is first read. That date decides which replacements affect them. A first card without a
 * limit, or a newcomer, starts with no tokens.
 */
const tokensOf = ({ records, cards: [card], isNewcomer }: Customer, { startedOn }: Bank) =>
  records('wallet tokens', () =>
    card?.limit && !isNewcomer ? samples.map((sample, index) => tokenOf(card, startedOn, sample, index)) : [],
  );

/**
 * Whoever has a stolen card may have added it to a device, which must not pay with the card that replaces it. The new number of a
 * digital card has to be added again in any case.
 */
function deviceOf({ card, added, device }: Token): Device {
  // Only plastics that were still current when the token was added matter. A token added on day 2
  // is affected by a plastic that ended on day 5, but not by one that ended on day 1.
  const replaced = card.formerPlastics.filter(({ until }) => added < until);
  // The present card is checked too, so a compromised card ends its tokens even before it is
  // replaced.
  const isStolen = [card, ...replaced].some(({ isCompromised }) => isCompromised);
  // An ordinary replacement keeps the token. It ends if the old plastic was blocked, or with any
  // replacement of a digital card.
  const isGone = isStolen || replaced.some(({ isBlocked }) => isBlocked || card.isDigital);
  // The ended state goes into a copy and the stored one stays as it was, so checks must use this
  // result and not `token.device`.
  return isGone ? { ...device, codigoEstado: Status.DELETED } : device;
}

/**
 * The right side can't be undefined, so a sample, which has no phone, is on nobody's phone.
 */
const isOn = ({ phone }: Token, session: Session) => phone === (session.phone ?? '');

function cardOf({ cards }: Customer, numeroPlastico: string) {
  const card = cards.find(({ number }) => number === numeroPlastico);
  if (!card) throw refuse(422, 'Cartão não encontrado');
  return card;
}

/**
 * Applies to whatever makes a device pay. Suspending and removing don't call it, so the devices of
 * a blocked card can still be stopped.
 */
function checkPays({ isBlocked, awaitsRelease }: Card) {
  if (isBlocked || awaitsRelease) throw refuse(422, 'Este cartão está bloqueado ou ainda não foi liberado');
}

/**
 * Builds the answer for one change of state: `from` holds the states that allow it and `to` is the
 * state it leads to.
 */
const moving = <Q extends Pick<Device, 'numeroSequencialToken'>>(
  operation: Operation<Q, any>,
  from: number[],
  to: number,
  needs?: Needs,
) =>
  answer(
    operation,
    ({ customer, bank, body }) => {
      // Token 1 is at position 0. A number outside the list gives undefined, which is refused
      // next.
      const token = tokensOf(customer, bank)[body.numeroSequencialToken - 1];
      // Uses the worked-out state, so a token that a stolen card has ended is refused even if it
      // is stored as ACTIVE.
      if (!token || !from.includes(Number(deviceOf(token).codigoEstado))) throw refuse(422, 'A situação deste dispositivo mudou');
      if (to === Status.ACTIVE) checkPays(token.card);
      // Writes to the stored device, which is what makes the next list show the new state.
      token.device.codigoEstado = to;
      return { codigoEstado: to };
    },
    needs,
  );

const activation = { codigoReferenciaPlastico: ANY, identificadorDispositivo: ANY };

/** The request that the phone's own wallet sends to the bank. */
const provision: Answer = {
  operation: { method: 'POST', path: WALLET_PATH },
  forAnyone: false,
  // Checks the password, then the card, then whether this phone already has it. Nothing is stored
  // until all of them have passed.
  give({ customer, user, session, bank, body }) {
    checkPassword(user.passwords, body.password);
    const card = cardOf(customer, body.numeroPlastico);
    checkPays(card);
    const tokens = tokensOf(customer, bank);
    // A deleted token doesn't count, so a card can be added again after its removal.
    const isHere = (token: Token) =>
      token.card === card && isOn(token, session) && deviceOf(token).codigoEstado !== Status.DELETED;
    if (tokens.some(isHere)) throw refuse(422, 'Este cartão já está no Google Pay deste celular');
    // Stored as another phone's token. The list renames it only for a session on the phone that
    // added it.
    const token = tokenOf(card, bank.clock.now(), ['Outro celular', phone, Status.ACTIVE], tokens.length);
    tokens.push({ ...token, phone: session.phone ?? '' });
    return {};
  },
};

/**
 * Removal starts from ACTIVE, INACTIVE or SUSPENDED, so a pending token is refused, as is one that
 * is already deleted.
 */
export const answers = [
  answer(getListOfDevices, ({ customer, session, bank, body }) => {
    const card = cardOf(customer, body.numeroPlastico);
    return tokensOf(customer, bank)
      .filter((token) => token.card === card)
      .map((token) => ({ ...deviceOf(token), ...(isOn(token, session) && { nomeDispositivo: 'Este celular' }) }));
  }),
  moving(activateElo, [Status.INACTIVE], Status.ACTIVE, { fields: activation }),
  moving(activateVisa, [Status.INACTIVE], Status.ACTIVE, { fields: { ...activation, codigoReferenciaToken: ANY } }),
  moving(reactivateDevice, [Status.SUSPENDED], Status.ACTIVE),
  moving(suspendDevice, [Status.ACTIVE], Status.SUSPENDED),
  moving(removeDevice, [Status.ACTIVE, Status.INACTIVE, Status.SUSPENDED], Status.DELETED),
  provision,
];
