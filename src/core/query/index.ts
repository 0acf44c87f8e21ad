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
export { clearAnswers } from './client';
export {
  bankChanged,
  changesSoFar,
  coverScreen,
  renewAnswers,
  renewOrFail,
  renewSoon,
  retryAll,
  SightContext,
  untilRenewed,
} from './freshness';
export { optional, orFailure } from './optional';
export { allPages, changePages, findInPages, type Page, prefetchPages, usePages } from './pages';
export { type Answered, type AnswerOptions, onlyCurrent, useAnswer, useAskedOnce } from './useAnswer';
export { doubtAnswers } from './useVisit';
