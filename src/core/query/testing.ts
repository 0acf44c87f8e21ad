import { queryClient } from './client';

export { forgetAnswers } from './client';

/** Whether a request is under way. */
export const isAsking = () => queryClient.isFetching() > 0;

/** Everything that is cached, as text. */
export const cachedText = () => JSON.stringify(queryClient.getQueriesData({}));
