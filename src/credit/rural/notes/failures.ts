import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { customerText, KovError } from '@/core/errors';
import type { Answered } from '@/core/query';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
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

/** Shows loading errors of the front screen in a sheet. The screen itself offers to try again. */
export function useErrorSheet(id: ErrorSheet, { error: failure }: Answered<unknown>) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    // Screens below may use the same queries, and would show the same error again.
    if (failure && navigation?.isFocused() !== false) showError(id, failure);
  }, [id, failure, navigation]);
}
