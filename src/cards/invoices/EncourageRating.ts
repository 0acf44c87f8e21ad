import { KovMarket } from '@/core/shell';
import { defineMark } from '@/journeys/task/mark';

const invited = defineMark('EncourageRating', 'invited', 'true');

export const EncourageRating = {
  /** Opens the phone's own rating form, once per customer. */
  encouragesEvaluationAfterTransaction: () => invited.once(() => KovMarket.openMarketReview()),
};
