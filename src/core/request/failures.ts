import { GENERAL_ERROR_MESSAGE, KovError, SESSION_ERROR_MESSAGE, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { dropNulls } from './answer';
import type { ServerAnswer } from './exchange';
import { isSigned, type Message } from './message';
import { reportFailure } from './report';

/** The body of a refusal from the bank's servers. Any member may be missing. */
export interface Refusal {
  error?: string;
  providencia?: string;
  identificadorOcorrencia?: string | number;
  chaveCorrelacao?: string;
  correlationId?: string;
  codigoMensagem?: string | number;
  errorCode?: string | number;
  errorSequential?: string | number;
}

/** For a request without a readable answer: nobody knows whether the bank has carried it out. */
export function unanswered(message: Message, code: string, text: string): KovError {
  const failure = new KovError(text, { code, outcomeUnknown: true });
  reportFailure(failure, message.url);
  return failure;
}

/** Turns an answer with an error status into a `KovError`. */
export function refused(message: Message, { status, text }: ServerAnswer): KovError {
  const refusal = readRefusal(text);
  const { error, providencia, identificadorOcorrencia, chaveCorrelacao, errorCode, ...more } = refusal ?? {};
  const title = error || untold(message, status);
  const occurrence = identificadorOcorrencia || chaveCorrelacao;
  // Some screens split this message into its lines, so keep their order.
  const lines = [title, providencia, occurrence && `Ocorrência: ${occurrence}`].filter(Boolean);
  const failure = new KovError(lines.join('\n'), {
    code: String(status),
    title,
    subject: providencia || undefined,
    errorCode: errorCode === undefined ? undefined : String(errorCode),
    errorSequential: more.errorSequential,
    codigoMensagem: more.codigoMensagem,
    bankText: error || undefined,
    outcomeUnknown: leavesOpen(status),
  });
  reportFailure(failure, message.url, refusal);
  return failure;
}

/** With these statuses the server may still have carried out the request. */
const leavesOpen = (status: number) => status === 408 || status >= 500;

function untold(message: Message, status: number) {
  if (status === 401) return SESSION_ERROR_MESSAGE;
  const text = message.otherwise ?? GENERAL_ERROR_MESSAGE;
  return leavesOpen(status) ? unlessSigned(message, text) : text;
}

/** A signed request may have succeeded, so its message must not suggest trying again. */
export const unlessSigned = (message: Message, text: string) => (isSigned(message) ? UNKNOWN_OUTCOME_MESSAGE : text);

function readRefusal(text: string): Refusal | undefined {
  try {
    const body = dropNulls(JSON.parse(text));
    // Some systems send a list of errors instead.
    const error = body?.error ?? body?.listaErro?.[0]?.textoMensagemErro;
    return { ...body, error: typeof error === 'string' ? error : undefined };
  } catch {
    return undefined;
  }
}
