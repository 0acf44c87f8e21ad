import {
  ANY,
  answer,
  type Card,
  type Customer,
  checkNumber,
  findOwnPlastic,
  offeredCards,
  type Plastic,
  reais,
  refusalOf,
  refuse,
} from '@/sandbox';
import {
  answerChallenge,
  CARD_STATE,
  type CardRecord,
  deleteCard,
  listCards,
  type SavedCard,
  saveCard,
  startCardRevalidation,
  validateCardCvv,
} from './operations';

/** A card of another bank, or one of this bank that the customer has typed, such as a virtual card. */
interface Saved {
  sequence: number;
  number: string;
  brand: string;
  holder: string;
  code: string;
  encrypted: string;
  state: string;
}

/** The small charge for confirming a card, in reais. */
const CHALLENGE = 1.12;

const newSaved = (sequence: number, number: string, holder: string, code: string, state: string): Saved => ({
  sequence,
  number,
  brand: brandOf(number),
  holder,
  code,
  state,
  encrypted: crypto.randomUUID(),
});

const samples: [number: string, code: string, state: string][] = [
  ['5000000000007310', '123', CARD_STATE.VALIDADO],
  ['370000000051006', '1234', CARD_STATE.TOKENIZADO],
  ['4000000000002244', '123', CARD_STATE.DESAFIO_SOLICITADO],
  ['6000000000008809', '123', CARD_STATE.ERROR],
];

const walletOf = ({ records, mainHolder: { name } }: Customer) =>
  records('saved cards', () => {
    const own = name.startsWith('Marina') ? samples : [];
    const cards = own.map(([number, code, state], place) => newSaved(place + 1, number, name.toUpperCase(), code, state));
    return { cards, count: cards.length };
  });

const brands: [RegExp, string][] = [
  [/^3[47]/, 'AMEX'],
  [/^3/, 'DINERS'],
  [/^4/, 'VISA'],
  [/^[25]/, 'MASTERCARD'],
];
const brandOf = (number: string) => brands.find(([start]) => start.test(number))?.[1] ?? 'ELO';
const masked = (number: string) => number.replace(/\d(?=\d{5})/g, '*');

function savedRecord(card: Saved): CardRecord {
  const { brand } = card;
  return {
    numeroSequencialPlasticoUsuario: card.sequence,
    numeroPlastico: masked(card.number),
    nomeBandeiraPlastico: brand,
    nomeAdministradorCartao: brand,
    cardHolder: card.holder,
    codigoEstadoPlastico: card.state,
  };
}

const ownRecord = (card: Card): CardRecord => ({
  numeroSequencialPlasticoUsuario: 0,
  numeroPlastico: masked(card.number),
  nomeBandeiraPlastico: card.brand,
  nomeAdministradorCartao: card.brand,
  nomePersonalizado: card.name,
  codigoEstadoPlastico: CARD_STATE.VIP,
  valorLimiteDisponivel: reais(card.available),
});

export function savedBrand(customer: Customer, { numeroSequencialPlasticoUsuario }: CardRecord): string | undefined {
  const saved = walletOf(customer).cards.find(({ sequence }) => sequence === numeroSequencialPlasticoUsuario);
  return saved?.brand;
}

function savedOf(customer: Customer, { numeroSequencialPlasticoUsuario }: SavedCard): Saved {
  const card = walletOf(customer).cards.find(({ sequence }) => sequence === numeroSequencialPlasticoUsuario);
  if (!card) throw refuse(422, 'Este cartão não está mais salvo');
  return card;
}

function checkCode(isRight: boolean) {
  if (!isRight) throw refuse(422, 'O código de segurança não confere', { providencia: 'Confira o verso do cartão.' });
}

/** Refuses invalid cards and wrong codes. Returns the card, and what of it was used, if it is one of this bank. */
export function provenCard(
  customer: Customer,
  sent: CardRecord & { cvv?: string; cvvCriptografado?: string },
): { card: Card; plastic?: Plastic } | undefined {
  const { numeroSequencialPlasticoUsuario: wanted = 0, numeroPlastico } = sent;
  const ending = String(numeroPlastico).replace(/^.*\*/, '');
  const own = wanted === 0 ? customer.cards.find(({ number }) => number.endsWith(ending)) : undefined;
  const saved = walletOf(customer).cards.find(({ sequence }) => sequence === wanted);
  if (!own && saved?.state !== CARD_STATE.VALIDADO) throw refuse(422, 'Este cartão não pode fazer o pagamento');
  checkCode(own ? sent.cvv === own.code : sent.cvvCriptografado === saved?.encrypted);
  return own ? { card: own } : saved && findOwnPlastic(customer, saved.number);
}

const ofSaved = { fields: { numeroSequencialPlasticoUsuario: ANY } };

export const answers = [
  answer(listCards, ({ customer, bank }) => {
    const own = offeredCards({ bank, customer });
    const saved = walletOf(customer).cards.filter(
      ({ number }) => !refusalOf(() => checkNumber(customer, number, bank.clock.now())),
    );
    return { listaPlastico: [...own.map(ownRecord), ...saved.map(savedRecord)] };
  }),
  answer(
    saveCard,
    ({ body, bank, customer }) => {
      const { numeroPlastico: number, nomePortador, mesValidade, anoValidade, cvv } = body;
      const wallet = walletOf(customer);
      if (!/^\d{14,19}$/.test(number)) throw refuse(422, 'Número de cartão inválido');
      if (new Date(anoValidade, mesValidade, 1) <= bank.clock.now()) throw refuse(422, 'Cartão vencido');
      const own = findOwnPlastic(customer, number);
      checkNumber(customer, number, bank.clock.now());
      if (wallet.cards.some((card) => card.number === number)) throw refuse(422, 'Este cartão já está na sua lista');
      if (own) checkCode(cvv === own.plastic.code);
      const card = newSaved(++wallet.count, number, nomePortador, cvv, CARD_STATE.VALIDADO);
      if (own) card.brand = own.card.brand;
      wallet.cards.push(card);
      return { ...savedRecord(card), cvvCriptografado: card.encrypted };
    },
    { fields: { numeroPlastico: ANY, nomePortador: ANY, mesValidade: ANY, anoValidade: ANY, cvv: ANY } },
  ),
  answer(
    deleteCard,
    ({ body, customer }) => {
      const { cards } = walletOf(customer);
      cards.splice(cards.indexOf(savedOf(customer, body)), 1);
      return {};
    },
    ofSaved,
  ),
  answer(
    validateCardCvv,
    ({ body, customer }) => {
      const card = savedOf(customer, body);
      checkCode(body.cvv === card.code);
      return { cvvCriptografado: card.encrypted };
    },
    ofSaved,
  ),
  answer(
    startCardRevalidation,
    ({ body, customer }) => {
      const card = savedOf(customer, body);
      checkCode(body.cvvCriptografado === card.encrypted);
      card.state = CARD_STATE.DESAFIO_SOLICITADO;
      return {};
    },
    ofSaved,
  ),
  answer(
    answerChallenge,
    ({ body, customer }) => {
      const card = savedOf(customer, body);
      if (card.state !== CARD_STATE.DESAFIO_SOLICITADO) throw refuse(422, 'Este cartão não está esperando validação');
      if (body.valorDesafio !== CHALLENGE)
        throw refuse(422, 'O valor não confere', { providencia: 'Confira na fatura do cartão.' });
      card.state = CARD_STATE.VALIDADO;
      return savedRecord(card);
    },
    ofSaved,
  ),
];
