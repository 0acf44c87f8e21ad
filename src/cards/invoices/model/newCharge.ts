import { totalChange } from '@/journeys/order/totalChange';
import type { Card } from '../../store';
import { requestTimeline, type TimelineItem } from './operations';

/**
 * For orders that a card pays for. If the answer gets lost, there is one more such entry in the card's timeline. The entries have no number,
 * so they are counted. `answer` is what is known of the lost one.
 */
export const newCharge = <A extends object>({ numeroContaCartao }: Card, isSent: (entry: TimelineItem) => boolean, answer: A) =>
  totalChange(async () => (await requestTimeline({ numeroContaCartao })).filter(isSent).length, 1, answer);
