import { KovError } from '@/core/errors';
import { run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { KovAlert } from '@/ui-kit/overlays/KovAlert';
import { rotulosNow } from './store';

/** The error's text in the customer's language. It already contains the bank's message. */
export function failureText(error: Error): string {
  const { erroConexao, erroSessao, erroGeral } = rotulosNow();
  const { code, bankText } = error as Partial<KovError>;
  if (bankText || error instanceof Unconfirmed) return error.message;
  const { NETWORK_ERROR, TIMEOUT, UNAUTHORIZED } = KovError.ERROR_CODES;
  if (code === NETWORK_ERROR || code === TIMEOUT) return erroConexao;
  return code === UNAUTHORIZED ? erroSessao : erroGeral;
}

/** After a lost answer nobody knows whether anything has failed. */
export const tellFailure = (error: Error) =>
  KovAlert.alert(failureText(error), error instanceof Unconfirmed ? 'INFO' : 'ERROR', rotulosNow().warning);

/** `run` with messages in the customer's language. */
export const runAbroad = <T>(task: () => Promise<T>): Promise<T | undefined> => run(task, tellFailure);

/** Tells the customer about something that has to be corrected first. */
export const tellWarning = (text: string) => KovAlert.alert(text, 'INFO', rotulosNow().warning);

export const tellDone = (text: string) => KovAlert.alert(text, 'SUCCESS', rotulosNow().tudoCerto);
