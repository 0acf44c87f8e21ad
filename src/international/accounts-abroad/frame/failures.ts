import { KovError } from '@/core/errors';
import { kit } from '@/core/ports';
import { wayToNewLogin } from '@/journeys/task/expired';
import { run } from '@/journeys/task/run';
import { Unconfirmed } from '@/journeys/task/uncertain';
import { rotulosNow } from './store';

/** What went wrong, in the customer's language. What the bank says is in it already. */
export function failureText(error: Error): string {
  const { erroConexao, erroSessao, erroGeral, resultadoIncerto } = rotulosNow();
  if (error instanceof Unconfirmed) return error.bankText ? `${resultadoIncerto}\n\n“${error.bankText}”` : resultadoIncerto;
  const { code, bankText } = error as Partial<KovError>;
  if (bankText) return error.message;
  const { NETWORK_ERROR, TIMEOUT, UNAUTHORIZED } = KovError.ERROR_CODES;
  if (code === NETWORK_ERROR || code === TIMEOUT) return erroConexao;
  return code === UNAUTHORIZED ? erroSessao : erroGeral;
}

export const tellFailure = (error: Error) =>
  kit().KovAlert.alert(failureText(error), 'ERROR', rotulosNow().warning, wayToNewLogin(error));

/** `run` in the customer's language. */
export const runAbroad = <T>(task: () => Promise<T>): Promise<T | undefined> => run(task, tellFailure);

/** Something that the customer has to mend first. */
export const tell = (text: string) => kit().KovAlert.alert(text, 'INFO', rotulosNow().warning);

export const tellDone = (text: string) => kit().KovAlert.alert(text, 'SUCCESS', rotulosNow().tudoCerto);
