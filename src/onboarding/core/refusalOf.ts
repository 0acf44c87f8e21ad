import { orFailure } from '@/core/query';
import { isRefusedQuestion } from '@/journeys/task/refused';

/** For what the applicant can go on without if the bank refuses it: returns the refusal. Other failures remain failures. */
export async function refusalOf(sent: Promise<unknown>): Promise<Error | undefined> {
  const { failure } = await orFailure(sent);
  if (failure && !isRefusedQuestion(failure)) throw failure;
  return failure;
}
