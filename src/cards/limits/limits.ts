import { useAnswer } from '@/core/query';
import { type Cents, Money, writeReais } from '@/core/text';
import { type Card, hasCredit, keyOf, ownCards } from '../store';
import { additionalLimitConsult, getCustomLimitsRequest } from './operations';

export const creditCards = (cards: Card[]) => ownCards(cards).filter(hasCredit);

/** Amounts are in cents. */
async function loadLimits(card: Card) {
  const [custom, additional] = await Promise.all([
    getCustomLimitsRequest(keyOf(card)),
    additionalLimitConsult({ numeroContaCartao: card.numeroContaCartao }),
  ]);
  const valueCustomLimit = Money.cents(custom?.valorLimiteContaCartao ?? 0);
  const maximumValue = Money.cents(custom?.valorLimiteMaximo ?? card.valorLimiteCartao ?? 0);
  return {
    valueCustomLimit,
    maximumValue,
    /** The limit in force. */
    present: valueCustomLimit || maximumValue,
    indicadorParticipanteLimiteUnico: custom?.indicadorParticipanteLimiteUnico ?? 'S',
    additionalList: additional?.listaItemLimiteAdicionais ?? [],
  };
}

export type Limits = Awaited<ReturnType<typeof loadLimits>>;

export const useLimits = (card: Card) => useAnswer(loadLimits, card);

/** Returns what is wrong with a spending limit in cents. */
export function checkLimit(amount: Cents, maximum: Cents): string | undefined {
  if (!(amount > 0)) return 'Informe o valor total de gastos permitido';
  if (amount > maximum) return `O valor máximo permitido é ${writeReais(maximum)}`;
}

export const nameAdditional = ({ nomePortador = 'Adicional', quatroUltimosDigitosCartao }: Limits['additionalList'][number]) =>
  `${nomePortador}, final ${quatroUltimosDigitosCartao}`;
