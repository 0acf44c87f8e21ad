import { queryClient } from './client';

export { forgetAnswers } from './client';

/** Whether an answer is on its way. */
export const isAsking = () => queryClient.isFetching() > 0;
