import { changeAnswer, fetchAnswer, useAnswer } from '@/core/query';
import { type Card, readCards } from './card';
import { requestCardData } from './operations';

const findCards = async () => readCards(await requestCardData());

export const useCards = () => useAnswer(findCards);
export const loadCards = () => fetchAnswer(findCards);

/** Shows a change that the bank has accepted, without waiting for a reload. */
export const editCards = (edit: (cards: Card[]) => Card[]): void =>
  changeAnswer(findCards, undefined, (held) => ({ ...held, cards: edit(held.cards) }));
