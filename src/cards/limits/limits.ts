import { optional, useAnswer } from '@/core/query';
import { type Cents, Money, writeMoney } from '@/core/text';
import { type Card, hasCredit, keyOf, ownCards } from '../store';
import { type AdditionalCardLimit, additionalLimitConsult, getCustomLimitsRequest } from './operations';

export const creditCards = (cards: Card[]) => ownCards(cards).filter(hasCredit);

/** Amounts are in cents. If the bank doesn't tell them, the customer can still choose a limit. */
async function loadLimits(card: Card) {
  const custom = await optional(getCustomLimitsRequest(keyOf(card)));
  const own = Money.cents(custom?.valorLimiteContaCartao) || undefined;
  const ofCard = Money.cents(card.valorLimiteCartao);
  // The card may only tell the limit that the customer has chosen, who must be able to raise it again.
  const granted = ofCard !== undefined && ofCard > (own ?? 0) ? ofCard : undefined;
  const maximumValue = custom && (Money.cents(custom.valorLimiteMaximo) ?? granted);
  return {
    maximumValue,
    /** The limit in force. */
    present: own ?? maximumValue,
    indicadorParticipanteLimiteUnico: custom?.indicadorParticipanteLimiteUnico ?? 'S',
  };
}

export type Limits = Awaited<ReturnType<typeof loadLimits>>;

export const useLimits = (card: Card) => useAnswer(loadLimits, card);

/** Loaded separately, so that the card's own limit can be changed even if this fails. */
export const useAdditionalLimits = ({ numeroContaCartao }: Card) =>
  useAnswer(
    additionalLimitConsult,
    { numeroContaCartao },
    { select: ({ listaItemLimiteAdicionais = [] }) => listaItemLimiteAdicionais },
  );

/** Returns what is wrong with a spending limit in cents. If the maximum isn't known, the bank decides. */
export function checkLimit(amount: Cents, maximum?: Cents): string | undefined {
  if (!(amount > 0)) return 'Informe o valor total de gastos permitido';
  if (maximum !== undefined && amount > maximum) return `O valor máximo permitido é ${writeMoney(maximum)}`;
}

export const nameAdditional = ({ nomePersonalizadoPortador, quatroUltimosDigitosCartao }: AdditionalCardLimit) =>
  `${nomePersonalizadoPortador}, final ${quatroUltimosDigitosCartao}`;
