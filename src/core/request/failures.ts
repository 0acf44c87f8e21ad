import {
  CONECTION_ERROR,
  GENERAL_ERROR_MESSAGE,
  KovError,
  REFUSED_MESSAGE,
  SESSION_ERROR_MESSAGE,
  UNKNOWN_OUTCOME_MESSAGE,
} from '@/core/errors';
import { readJson } from './answer';
import type { ServerAnswer } from './exchange';
import { isSigned, type ServerMessage } from './message';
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
export function unanswered(message: ServerMessage, code: string, text: string): KovError {
  const failure = new KovError(text, { code });
  reportFailure(failure, message.url);
  return failure;
}

/** Whether the answer is a refusal whatever its status says. The bank's systems write `error` only to say what went wrong. */
export function saysError(text: string): boolean {
  if (!text.includes('"error"')) return false; // saves reading a long answer twice
  try {
    const { error } = JSON.parse(text) ?? {};
    return typeof error === 'string' && error.trim() !== '';
  } catch {
    return false;
  }
}

/** The bank's systems write these when one of them passes on the refusal of another. */
const TECHNICAL_WORDS = /(koviibexception|provedor retornou erro)\s*:?\s*/gi;

/** An error text of the bank as customers read it. Empty if it has only technical words. */
export function readableError(text: string): string {
  const readable = text.replace(TECHNICAL_WORDS, '').replace(/^[\s:]+|[\s:]+$/g, '');
  // The bank's servers tell of trouble with each other like this, and customers would check their own connection.
  return readable.includes('problema de conexão') ? CONECTION_ERROR : readable;
}

/** Turns an answer with an error status into a `KovError`. */
export function failed(message: ServerMessage, { status, text }: ServerAnswer): KovError {
  const refusal = readRefusal(text);
  const { error, providencia, identificadorOcorrencia, chaveCorrelacao, errorCode, ...more } = refusal ?? {};
  const nothingDone = hasRefused(status, refusal);
  const untold = message.otherwise ?? (nothingDone ? REFUSED_MESSAGE : GENERAL_ERROR_MESSAGE);
  const bankText = readableError(error ?? '') || undefined;
  const title = bankText || (status === 401 ? SESSION_ERROR_MESSAGE : nothingDone ? untold : unlessSigned(message, untold));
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
    bankText,
    nothingDone,
  });
  reportFailure(failure, message.url, refusal);
  return failure;
}

/**
 * Whether the bank itself has refused. A status alone doesn't prove it: a gateway may answer 404 after the bank has carried out
 * the request, and a server may fail (5xx) or stop waiting (408) after it has acted. An expired login (401) needs no reason, because
 * it's checked before anything else, often by the gateway, whose answer is empty or a page.
 */
function hasRefused(status: number, refusal?: Refusal): boolean {
  if (status === 401) return true;
  if (!refusal || status === 408 || status >= 500) return false;
  const { error, providencia, codigoMensagem, errorCode } = refusal;
  return Boolean(error || providencia || codigoMensagem || errorCode);
}

/** A signed request may have succeeded, so its message must not suggest trying again. */
export const unlessSigned = (message: ServerMessage, text: string) => (isSigned(message) ? UNKNOWN_OUTCOME_MESSAGE : text);

/** What gateways write as `error`. It only repeats the status, so it isn't the bank's reason. */
const STATUS_TEXT =
  /^(bad request|unauthorized|forbidden|not found|method not allowed|conflict|gone|too many requests|internal server error|bad gateway|service unavailable|gateway time-?out)$/i;

function readRefusal(text: string): Refusal | undefined {
  try {
    const body = readJson(text);
    if (typeof body !== 'object' || !body) return undefined;
    // Some systems send a list of errors instead.
    const [listed] = body.listaErro ?? body.listaErros ?? [];
    const error = body.error || listed?.textoMensagemErro || listed?.textoDescricaoErro;
    // Others use another service's whole answer as their error.
    const passedOn = typeof error === 'string' && error.includes('"error":') ? readRefusal(error) : undefined;
    if (passedOn?.error) return { ...body, ...passedOn };
    return { ...body, error: typeof error === 'string' && !STATUS_TEXT.test(error.trim()) ? error : undefined };
  } catch {
    return undefined;
  }
}
