import { KovError } from './KovError';
import { CONECTION_ERROR, GENERAL_ERROR_MESSAGE } from './messages';

export interface ErrorMessage {
  error?: string;
  providencia?: string;
  errorCode?: string;
  codigoMensagem?: string | number;
}

/** The parts of a failure's text. Some plain errors carry a server's record as their message. */
export function buildErrorMessage(error: unknown): ErrorMessage {
  if (error instanceof KovError) {
    const { title, subject, errorCode, codigoMensagem } = error;
    return { error: title, providencia: subject, errorCode, codigoMensagem };
  }
  const message = (error as Error | undefined)?.message ?? error;
  if (typeof message !== 'string') return (message ?? {}) as ErrorMessage;
  try {
    const record = JSON.parse(message);
    if (record && typeof record === 'object') return record;
  } catch {}
  return { error: message };
}

/** A server's text without its technical prefixes. */
export function cleanErrorText(text: string, connectionText = CONECTION_ERROR): string {
  const cleaned = text.replace(/(koviibexception|provedor retornou erro) *:? */gi, '').trim();
  if (cleaned.includes('problema de conexão')) return connectionText;
  return cleaned || (text && GENERAL_ERROR_MESSAGE);
}

const FAULTS = ['TypeError', 'RangeError', 'ReferenceError', 'SyntaxError'];

/** What the customer reads of a failure. A fault of the application itself tells only its developers something. */
export function customerText(failure: unknown): string {
  const { name, message } = (failure ?? {}) as Partial<Error>;
  if (!name || !FAULTS.includes(name)) return message ?? String(failure ?? '');
  console.error(failure);
  return GENERAL_ERROR_MESSAGE;
}
