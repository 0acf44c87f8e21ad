import { capitalizeWords, isNo, isYes } from '@/core/text';
import { HeldSecret, holdSecret, KovUser, readSecret } from '@/core/user';
import { CardBrand, CardGroup, CardKindCode } from '../codes';
import type { CardAccountRecord, CardData, CardRecord, InvoiceSummary } from './operations';

/**
 * A card as the screens know it. It doesn't contain the number or the code, so that they can't end up in routes, logs or events.
 */
export interface Card extends Omit<CardRecord, 'numeroPlastico' | 'codigoVerificadorValidadeCartao'> {
  /** Passed through routes as `cardId`. */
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
  /** The cards of all accounts and groups. */
  cards: Card[];
}

type Account = Omit<CardAccountRecord, CardGroup>;

export function withoutSecrets<R extends Partial<CardRecord>>(record: R) {
  const { numeroPlastico: _number, codigoVerificadorValidadeCartao: _code, ...open } = record;
  return open;
}

/**
 * Keeps a card's number in memory, and returns the id for `numberOf`. Two cards of one account can end in the same digits, so the
 * second one mustn't overwrite the first one's number.
 */
export function holdNumber(name: string, number: string): string {
  if ((readSecret(`card ${name}`) ?? number) !== number) return holdNumber(`${name}+`, number);
  holdSecret(`card ${name}`, number);
  return name;
}

export function toCard(record: CardRecord, account: Account, cardType: CardGroup): Card {
  const number = String(record.numeroPlastico);
  const { numeroContaCartao, nomeModalidade, nomeComercial, nomeSegmentoBandeira, codigoProduto, infoFatura } = account;
  const ending = record.quatroUltimosDigitosCartao ?? number.slice(-4);
  return {
    ...withoutSecrets(record),
    id: holdNumber(`${numeroContaCartao}-${cardType}-${ending}`, number),
    cardType,
    name: record.nomeApelidoCartaoVirtual || nomeComercial || capitalizeWords(nomeModalidade || 'Cartão'),
    quatroUltimosDigitosCartao: ending,
    numeroContaCartao,
    nomeModalidade,
    nomeSegmentoBandeira,
    codigoProduto,
    imgBandeira: account.imgBandeira,
    infoFatura,
  };
}

/** Returns the full number from memory. Put it into the request's `numeroPlastico`, and don't store it. */
export const numberOf = ({ id }: Pick<Card, 'id'>) => readSecret(`card ${id}`) ?? '';

/** A placeholder for the number, for journeys run by the server, whose parameters pass through a route. */
export const heldNumberOf = ({ id }: Card) => new HeldSecret(`card ${id}`);

/** A card on offer, only for display. */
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

/** Without virtual cards, which customers see as part of another card. */
export const ownCards = (cards: Card[]) => cards.filter(({ cardType }) => cardType !== CardGroup.VIRTUAL);

export const isBlocked = (card: Card) => isYes(card.indicadorBloqueioProvisorio);
export const isDigital = ({ cardType, codigoTipoClassificacaoCartao: kind }: Card) =>
  cardType === CardGroup.DIGITAL || kind === CardKindCode.DIGITAL_CARD;
/** The bank doesn't always send a card's limit, but only credit cards have invoices. */
export const hasCredit = (card: Card) =>
  Boolean(card.valorLimiteCartao || card.infoFatura) ||
  [card.indicadorPagarFatura, card.indicadorParcelamentoFatura, card.indicadorReceberFaturaPorEmail].some(isYes);
/** The invoice is overdue, or not even its minimum was paid. */
export const isInArrears = ({ infoFatura }: Card) =>
  ['VENCIDA', 'PGTO ABAIXO MIN'].includes(infoFatura?.codigoEstadoFatura ?? '');
/** The bank may only offer to start the automatic debit. Whoever has it can still end it. */
export const canSwitchDebit = (card: Card) => !isNo(card.indicadorDebitoAutomatico) || isYes(card.indicadorDebitoContaCorrente);
/** The automatic debit uses the account in which the customer allows it. Those without credit leave it to another account. */
export const debitedAccount = () => (KovUser.conta && KovUser.mayHaveOverdraft() ? `conta ${KovUser.conta}` : 'conta corrente');
/** The button that answers the question about the automatic debit, whose text doesn't name the account. */
export const debitAnswer = (on: boolean) => (on ? `Autorizar na ${debitedAccount()}` : 'Desabilitar');
export const codeLength = (card: Card) => (card.siglaMarca === CardBrand.AMEX || card.bandeiraCartao === 'AMEX' ? 4 : 3);

/** "Kovara Ouro final 4821". A card on offer has no number yet. */
export const nameCard = ({ name, quatroUltimosDigitosCartao: ending }: Card) => (ending ? `${name} final ${ending}` : name);

export const formatCardNumberToView = (number: string) => number.replace(/\d{4}(?=\d)/g, '$& ');

/** How most requests identify a card. */
export const keyOf = (card: Card) => ({ numeroContaCartao: String(card.numeroContaCartao), numeroPlastico: numberOf(card) });

/** How routes identify a card. Other areas only know the account's number, as text or number. */
export interface CardParams {
  cardId?: string;
  cardAccountNumber?: string | number;
  /** The last four digits, from security alerts. They can be those of a virtual card on the account. */
  finalCartao?: string;
}

/** Other areas use the bank's name for the account number. */
export interface CardParamsGiven extends CardParams {
  numeroContaCartao?: number | string;
}

/** Picks the parameters that identify a card. */
export const cardParamsIn = (params: CardParamsGiven): CardParams => ({
  cardId: params.cardId,
  cardAccountNumber: params.cardAccountNumber ?? params.numeroContaCartao,
  finalCartao: params.finalCartao,
});

export const isCardNamed = ({ cardId, cardAccountNumber, finalCartao }: CardParams) =>
  Boolean(cardId || cardAccountNumber || finalCartao);

export function findCard(cards: Card[], { cardId, cardAccountNumber, finalCartao }: CardParams = {}) {
  if (cardId !== undefined) return cards.find(({ id }) => id === cardId);
  const account = cardAccountNumber ?? cards.find((card) => card.quatroUltimosDigitosCartao === finalCartao)?.numeroContaCartao;
  return ownCards(cards).find(({ numeroContaCartao }) => numeroContaCartao === Number(account));
}

/** The first card of each account. All cards of an account share one invoice, which mustn't look like several. */
export const firstOfEachAccount = (cards: Card[]) =>
  ownCards(cards).filter((card) => card === findCard(cards, { cardAccountNumber: card.numeroContaCartao }));
