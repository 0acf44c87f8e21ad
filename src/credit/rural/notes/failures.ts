import { customerText, KovError } from '@/core/errors';
import type { Answered } from '@/core/query';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { technicalProblem } from '@/journeys/task/technicalProblem';

/** The ids of the error sheets, one for each screen. */
export type ErrorSheet = 'VALIDATIONSTEP1' | 'VALIDATIONSHEET' | 'CONSULT' | 'VALIDATION' | 'VALIDATIONCPRCONSULT';

const isTimeoutMessage = (text?: string) => text?.includes('Timeout') ?? false;

export function wordsOf(error: Error): { title: string; text?: string } {
  const { code, title, subject } = error instanceof KovError ? error : new KovError(customerText(error));
  const isTimeout = code === KovError.ERROR_CODES.TIMEOUT || isTimeoutMessage(title);
  return isTimeout ? technicalProblem() : { title, text: subject };
}

export const showError = (id: ErrorSheet, error: Error) => tellInSheet({ id, ...wordsOf(error) });

/** Shows the error if an order is refused. */
export const tellingIn = (id: ErrorSheet) => (error: Error) => {
  showError(id, error);
  return true;
};

/** Shows loading errors in a sheet. The screen itself offers to try again. */
export const useErrorSheet = (id: ErrorSheet, { error }: Answered<unknown>) =>
  useFailureSheet(error, (failure) => ({ id, ...wordsOf(failure) }));
