import { StringUtil } from '@/core/text';
import { Held, holdSecret, readSecret } from '@/core/user';
import { CardBrand, CardGroup, CardKindCode, isYes } from '../codes';
import type { CardAccountRecord, CardData, CardRecord, InvoiceSummary } from './operations';

/** A card as screens know it. Its number and its code are no members, so that no route, log or event can take them along. */
export interface Card extends Omit<CardRecord, 'numeroPlastico' | 'codigoVerificadorValidadeCartao'> {
  /** What a route carries, as `cardId`. */
  id: string;
  cardType: CardGroup;
  /** "Kovara Ouro" */
  name: string;
  quatroUltimosDigitosCartao: string;
  numeroContaCartao: number;
  nomeModalidade?: string;
  nomeSegmentoBandeira?: string;
  codigoProduto?: number;
  imgBandeira?: string;
  infoFatura?: InvoiceSummary;
}

export interface Cards extends Omit<CardData, 'contasCartao'> {
  /** Of all accounts and all groups. */
  cards: Card[];
}

type Account = Omit<CardAccountRecord, CardGroup>;

export function withoutSecrets<R extends Partial<CardRecord>>(record: R) {
  const { numeroPlastico: _number, codigoVerificadorValidadeCartao: _code, ...open } = record;
  return open;
}

/** Two cards of one account can end in the same digits. The second one to come must not take the first one's number. */
function holdNumber(name: string, number: string): string {
  if ((readSecret(`card ${name}`) ?? number) !== number) return holdNumber(`${name}+`, number);
  holdSecret(`card ${name}`, number);
  return name;
}

export function toCard(record: CardRecord, account: Account, cardType: CardGroup): Card {
  const { numeroPlastico } = record;
  const { numeroContaCartao, nomeModalidade, nomeComercial, nomeSegmentoBandeira, codigoProduto, infoFatura } = account;
  const ending = record.quatroUltimosDigitosCartao ?? String(numeroPlastico).slice(-4);
  return {
    ...withoutSecrets(record),
    id: holdNumber(`${numeroContaCartao}-${cardType}-${ending}`, String(numeroPlastico)),
    cardType,
    name: record.nomeApelidoCartaoVirtual ?? nomeComercial ?? StringUtil.capitalizeWords(nomeModalidade ?? 'Cartão'),
    quatroUltimosDigitosCartao: ending,
    numeroContaCartao: Number(numeroContaCartao),
    nomeModalidade,
    nomeSegmentoBandeira,
    codigoProduto,
    imgBandeira: account.imgBandeira,
    infoFatura,
  };
}

/** The full number, out of the holder. Put it into the request that needs `numeroPlastico`, and keep it nowhere. */
export const numberOf = ({ id }: Card) => readSecret(`card ${id}`) ?? '';

/** The same for a server's journey, whose parameters lie in a route. */
export const heldNumberOf = ({ id }: Card) => new Held(`card ${id}`);

/** One that is only offered, to be drawn. */
export const cardToCome = ({ nomeModalidade, siglaMarca }: { nomeModalidade: string; siglaMarca?: number }) =>
  toCard(
    { numeroPlastico: '', codigoModalidadeCartao: 0, siglaMarca },
    { numeroContaCartao: 0, nomeComercial: nomeModalidade },
    CardGroup.MAIN,
  );

export function readCards({ contasCartao, ...limits }: CardData): Cards {
  const cards = (contasCartao ?? []).flatMap((account) =>
    Object.values(CardGroup).flatMap((group) => (account[group] ?? []).map((record) => toCard(record, account, group))),
  );
  return { ...limits, cards };
}

/** Those that the customer thinks of as their cards: virtual ones belong to one of these. */
export const ownCards = (cards: Card[]) => cards.filter(({ cardType }) => cardType !== CardGroup.VIRTUAL);

export const isBlocked = (card: Card) => isYes(card.indicadorBloqueioProvisorio);
export const isDigital = ({ cardType, codigoTipoClassificacaoCartao: kind }: Card) =>
  cardType === CardGroup.DIGITAL || kind === CardKindCode.DIGITAL_CARD;
export const hasCredit = (card: Card) => Boolean(card.valorLimiteCartao);
export const codeLength = (card: Card) => (card.siglaMarca === CardBrand.AMEX || card.bandeiraCartao === 'AMEX' ? 4 : 3);

/** "Kovara Ouro final 4821". A card that is only offered has no number yet. */
export const nameCard = ({ name, quatroUltimosDigitosCartao: ending }: Card) => (ending ? `${name} final ${ending}` : name);

export const formatCardNumberToView = (number: string) => number.replace(/\d{4}(?=\d)/g, '$& ');

/** How most requests name a card. */
export const keyOf = (card: Card) => ({ numeroContaCartao: String(card.numeroContaCartao), numeroPlastico: numberOf(card) });

/** How a route names a card. Other areas know only the number of its account, as a text or a number. */
export interface CardParams {
  cardId?: string;
  cardAccountNumber?: string | number;
  /** The last four digits, of which a security alert knows. They may be those of a virtual card on the account. */
  finalCartao?: string;
}

/** The card's names among all that a route carries. Other areas name its account as the bank does. */
export const cardParamsIn = (params: CardParams & { numeroContaCartao?: number | string }): CardParams => ({
  cardId: params.cardId,
  cardAccountNumber: params.cardAccountNumber ?? params.numeroContaCartao,
});

export function findCard(cards: Card[], { cardId, cardAccountNumber, finalCartao }: CardParams = {}) {
  if (cardId !== undefined) return cards.find(({ id }) => id === cardId);
  const account = cardAccountNumber ?? cards.find((card) => card.quatroUltimosDigitosCartao === finalCartao)?.numeroContaCartao;
  return ownCards(cards).find(({ numeroContaCartao }) => numeroContaCartao === Number(account));
}
