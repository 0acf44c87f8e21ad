import { Money } from '@/core/text';
import { abroadState, CardGroup, indicatorOf, isYes } from '../codes';
import { type Card, hasCredit, numberOf, ownCards } from '../store';
import { requestUpdateVirtualCard, type VirtualCardTerms } from './operations';

/** The cards on whose limit a virtual one can buy. */
export const parentsIn = (cards: Card[]) => ownCards(cards).filter(hasCredit);

export const virtualCardsOf = (cards: Card[], { numeroContaCartao }: Card) =>
  cards.filter((card) => card.cardType === CardGroup.VIRTUAL && card.numeroContaCartao === numeroContaCartao);

/** "31.12.2027" and "2027-12-31" are "12/27", as shops ask for it. */
export const formatExpirationDate = (date = '') =>
  date.replace(/^\d\d[./](\d\d)[./]\d\d(\d\d)$/, '$1/$2').replace(/^\d\d(\d\d)-(\d\d)-\d\d.*$/, '$2/$1');

/** What the customer decides about a virtual card. Amounts are cents; a bound of zero is none. */
export interface Settings {
  name: string;
  limit: number;
  purchaseLimit: number;
  purchases: number;
  expiry: string;
  abroad: boolean;
  recurs: boolean;
  /** As the bank has it: the empty text where there is none. */
  baseDay: number | string;
}

export const settingsOf = (card: Card): Settings => ({
  name: card.name,
  limit: Money.cents(card.valorLimiteCartao ?? 0),
  purchaseLimit: Money.cents(card.valorMaximoTransacao ?? 0),
  purchases: Number(card.quantidadeLimiteTransacao ?? 0),
  expiry: card.dataValidadePlastico ?? '',
  // A request that waits isn't withdrawn by a change of something else.
  abroad: abroadState(card.indicadorHabilitacaoExterior) !== 'off',
  recurs: isYes(card.indicadorCartaoRecorrente),
  baseDay: card.dataBasePeriodicidade ?? '',
});

export const termsOf = (settings: Settings, { codigoProduto }: Pick<Card, 'codigoProduto'>): VirtualCardTerms => ({
  nomeCartao: settings.name.trim(),
  valorLimiteCartao: Money.format(settings.limit),
  valorMaximoTransacao: Money.format(settings.purchaseLimit),
  dataVigenciaHabilitacao: settings.expiry,
  indicadorUtilizacaoExterior: indicatorOf(settings.abroad),
  quantidadeLimiteTransacao: settings.purchases,
  indicadorPagamentoRecorrente: indicatorOf(settings.recurs),
  diaBaseRecorrente: settings.baseDay || 0,
  indicadorEnvioSms: 'S',
  codigoProduto,
});

/** The bank takes a virtual card's settings only as a whole. */
export const sendSettings = (card: Card, changed: Partial<Settings>) =>
  requestUpdateVirtualCard({ numeroPlastico: numberOf(card), ...termsOf({ ...settingsOf(card), ...changed }, card) });
