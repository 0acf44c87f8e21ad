import { queryClient } from './client';

export { forgetAnswers } from './client';

/** Whether a request is under way. */
export const isAsking = () => queryClient.isFetching() > 0;
