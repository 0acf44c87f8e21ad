import { KovMarket } from '@/core/shell';
import { defineMark } from '../task/mark';

const invited = defineMark('EncourageRating', 'invited', 'true');

export const EncourageRating = {
  /** Opens the phone's own form for a rating. Each customer is invited once. */
  encouragesEvaluationAfterTransaction: () => invited.once(() => KovMarket.openMarketReview()),
};
