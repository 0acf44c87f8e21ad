import { newIn } from '@/journeys/order/newIn';
import type { Card } from '../../store';
import { requestTimeline, type TimelineItem } from './operations';

/**
 * For orders that a card pays for. If the answer gets lost, it's a new entry in the card's timeline, and `answer` is what is known of the
 * lost one. The entries have no number, so equal ones are told apart by their place.
 */
export const newCharge = <A extends object>({ numeroContaCartao }: Card, isSent: (entry: TimelineItem) => boolean, answer: A) =>
  newIn(
    async () => (await requestTimeline({ numeroContaCartao })).filter(isSent).map((_, place) => ({ place })),
    ({ place }) => place,
    () => true,
    () => answer,
  );
