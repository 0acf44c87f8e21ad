import { GENERAL_ERROR_MESSAGE, KovError, SESSION_ERROR_MESSAGE, UNKNOWN_OUTCOME_MESSAGE } from '@/core/errors';
import { dropNulls } from './answer';
import type { ServerAnswer } from './exchange';
import { isSigned, type Message } from './message';
import { reportFailure } from './report';

/** What the bank's servers say when they refuse. Any member may be missing. */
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

/** Nobody told how the call ended: no answer came, or none that can be read. */
export function unanswered(message: Message, code: string, text: string): KovError {
  const failure = new KovError(text, { code, outcomeUnknown: true });
  reportFailure(failure, message.url);
  return failure;
}

/** The error that an answer stands for whose status is no success. */
export function refused(message: Message, { status, text }: ServerAnswer): KovError {
  const refusal = readRefusal(text);
  const { error, providencia, identificadorOcorrencia, chaveCorrelacao, errorCode, ...more } = refusal ?? {};
  const title = error || untold(message, status);
  const occurrence = identificadorOcorrencia || chaveCorrelacao;
  // Screens take the message apart by its lines.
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

/** Also a server that reports a fault of its own, or a gateway that has stopped waiting, may have acted before. */
const leavesOpen = (status: number) => status === 408 || status >= 500;

function untold(message: Message, status: number) {
  if (status === 401) return SESSION_ERROR_MESSAGE;
  const text = message.otherwise ?? GENERAL_ERROR_MESSAGE;
  return leavesOpen(status) ? unlessSigned(message, text) : text;
}

/** After a signed call, "try again" could do twice what the bank has already done. */
export const unlessSigned = (message: Message, text: string) => (isSigned(message) ? UNKNOWN_OUTCOME_MESSAGE : text);

function readRefusal(text: string): Refusal | undefined {
  try {
    const body = dropNulls(JSON.parse(text));
    // Some systems list what speaks against a request.
    const error = body?.error ?? body?.listaErro?.[0]?.textoMensagemErro;
    return { ...body, error: typeof error === 'string' ? error : undefined };
  } catch {
    return undefined;
  }
}
