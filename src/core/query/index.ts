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
export { clearAnswers, renewAnswers, renewOrFail, retryAll } from './client';
export {
  bankChanged,
  changesSoFar,
  coverScreen,
  renewSoon,
  SightContext,
  untilRenewed,
} from './freshness';
export { optional, orFailure } from './optional';
export { allPages, changePages, findInPages, type Page, prefetchPages, usePages } from './pages';
export { type Answered, type AnswerOptions, onlyCurrent, useAnswer, useAskedOnce } from './useAnswer';
export { hideOldAnswers } from './useVisit';
