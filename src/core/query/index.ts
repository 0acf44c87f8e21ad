import { EventBus, LIRRA_CONSTANTS } from '@/core/events';
import { queryClient } from './client';
import { A_MOMENT } from './freshness';

export { changeAnswer, fetchAnswer, knownAnswer, lasting, prefetchAnswer, type Question, reloadAnswer } from './answers';
export { clearAnswers, queryClient } from './client';
export { bankChanged, changesSoFar, coverScreen, renewAnswers, renewSoon, SightContext, untilRenewed } from './freshness';
export { changePages, prefetchPages, usePages } from './pages';
export { type Answered, type AnswerOptions, useAnswer, useAskedOnce } from './useAnswer';

/** The `staleTime` of what several ask for in a row, such as a screen before it is drawn and then the screen itself. */
export const JUST_NOW = A_MOMENT;

/** The `meta` of queries whose answers follow from what is on the accounts. */
export const TELLS_MONEY = { tellsMoney: true };

/**
 * Money has moved, or may have. What is on a screen, or waits below it, asks the bank again; the rest does when it is shown.
 * Every order does this. Call it where money moves without one: in another application, or some time after the order.
 */
export function readMoneyAnew(): Promise<void> {
  EventBus.publish(LIRRA_CONSTANTS.UPDATE_APP_DATA, {});
  return queryClient.invalidateQueries({ predicate: ({ meta }) => meta?.tellsMoney === true });
}
