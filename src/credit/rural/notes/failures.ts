import { customerText, KovError } from '@/core/errors';
import { alertError, type Telling } from '@/journeys/task/run';
import { technicalProblem } from '@/journeys/task/technicalProblem';

/** For `alertError`: after a time-out customers also read whom to ask if it happens again. */
export function wordsOf(error: Error | null): Telling {
  const isTimeout =
    error instanceof KovError && (error.code === KovError.ERROR_CODES.TIMEOUT || customerText(error).includes('Timeout'));
  return isTimeout ? technicalProblem() : {};
}

export const tellFailure = (error: Error) => alertError(error, wordsOf(error));
