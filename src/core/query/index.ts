import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { A_MOMENT } from './freshness';

export {
  answerAtHand,
  changeAnswer,
  fetchAnswer,
  keyedBy,
  knownAnswer,
  lasting,
  prefetchAnswer,
  type Question,
  reloadAnswer,
} from './answers';
export { clearAnswers, queryClient } from './client';
export {
  bankChanged,
  changesSoFar,
  coverScreen,
  renewAnswers,
  renewOrFail,
  renewSoon,
  SightContext,
  untilRenewed,
} from './freshness';
export { changePages, prefetchPages, usePages } from './pages';
export { type Answered, type AnswerOptions, useAnswer, useAskedOnce } from './useAnswer';

/** The `staleTime` of what several ask for in a row, such as a screen before it is drawn and then the screen itself. */
export const JUST_NOW = A_MOMENT;

/** The `meta` of queries whose answers follow from what is on the accounts. */
export const TELLS_MONEY = { tellsMoney: true };

/**
 * Reloads everything that depends on the accounts. Call it when money has moved without an order, for example in another
 * application. Others listen to this event too, and `bankChanged` is one of them.
 */
export const readMoneyAnew = (): void => EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
