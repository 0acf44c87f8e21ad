import { type Cents, Money } from '@/core/text';
import { abroadSetting, CardGroup } from '../codes';
import { type Card, hasCredit, numberOf, ownCards } from '../store';
import { requestUpdateVirtualCard, type VirtualCardTerms } from './operations';

/** The cards for which the customer can create virtual ones. */
export const parentsIn = (cards: Card[]) => ownCards(cards).filter(hasCredit);

export const virtualCardsOf = (cards: Card[], { numeroContaCartao }: Card) =>
  cards.filter((card) => card.cardType === CardGroup.VIRTUAL && card.numeroContaCartao === numeroContaCartao);

/** Converts "31.12.2027" and "2027-12-31" to "12/27", which is how shops ask for it. */
export const formatExpirationDate = (date = '') =>
  date.replace(/^\d\d[./](\d\d)[./]\d\d(\d\d)$/, '$1/$2').replace(/^\d\d(\d\d)-(\d\d)-\d\d.*$/, '$2/$1');

/**
 * The customer's settings for a virtual card. Amounts are in cents, and zero means no limit. `abroad` and `recurs` are "S" or "N", or
 * what else the bank has sent. It gets that back unless the customer changes it.
 */
export interface Settings {
  name: string;
  limit: Cents;
  /** Missing if the bank hasn't told it, like the next one. Zero would remove it. */
  purchaseLimit?: Cents;
  purchases?: number;
  expiry: string;
  abroad?: string;
  recurs?: string;
  /** The bank's value, which is an empty text if there is none. */
  baseDay: number | string;
}

/**
 * Undefined if the list of all cards wasn't loaded since the card was created, because only that list contains the settings. Every
 * virtual card has a limit, so a card without one shows this.
 */
export const settingsOf = (card: Card): Settings | undefined =>
  card.valorLimiteCartao === undefined
    ? undefined
    : {
        // Not `card.name`: without a nickname, that's what the bank calls it, and would replace one that it hasn't told.
        name: card.nomeApelidoCartaoVirtual ?? '',
        limit: Money.cents(card.valorLimiteCartao),
        purchaseLimit: Money.cents(card.valorMaximoTransacao),
        purchases: card.quantidadeLimiteTransacao,
        expiry: card.dataValidadePlastico ?? '',
        abroad: abroadSetting(card.indicadorHabilitacaoExterior),
        recurs: card.indicadorCartaoRecorrente,
        baseDay: card.dataBasePeriodicidade ?? '',
      };

const limitsOf = ({ limit, purchaseLimit, purchases }: Settings) => ({
  valorLimiteCartao: Money.format(limit),
  valorMaximoTransacao: purchaseLimit === undefined ? undefined : Money.format(purchaseLimit),
  quantidadeLimiteTransacao: purchases,
});

/** The members of the card that contain these settings, as `settingsOf` reads them. */
export const membersOf = (card: Card, settings: Settings): Partial<Card> => ({
  ...limitsOf(settings),
  ...(settings.name.trim() && { name: settings.name.trim(), nomeApelidoCartaoVirtual: settings.name.trim() }),
  dataValidadePlastico: settings.expiry,
  // A request for use abroad that is still pending isn't granted by this.
  ...(settings.abroad !== abroadSetting(card.indicadorHabilitacaoExterior) && { indicadorHabilitacaoExterior: settings.abroad }),
  indicadorCartaoRecorrente: settings.recurs,
});

export const termsOf = (settings: Settings, { codigoProduto }: Pick<Card, 'codigoProduto'>): VirtualCardTerms => ({
  ...limitsOf(settings),
  nomeCartao: settings.name.trim() || undefined,
  dataVigenciaHabilitacao: settings.expiry || undefined,
  indicadorUtilizacaoExterior: settings.abroad,
  indicadorPagamentoRecorrente: settings.recurs,
  diaBaseRecorrente: settings.baseDay || 0,
  indicadorEnvioSms: 'S',
  codigoProduto,
});

/** The bank only accepts all settings of a virtual card together. */
export const sendSettings = (card: Card, settings: Settings) =>
  requestUpdateVirtualCard({ numeroPlastico: numberOf(card), ...termsOf(settings, card) });
