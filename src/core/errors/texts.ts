import { KovError } from './KovError';
import { CONECTION_ERROR, GENERAL_ERROR_MESSAGE } from './messages';

export interface ErrorMessage {
  error?: string;
  providencia?: string;
  errorCode?: string;
  codigoMensagem?: string | number;
}

/** Splits a failure's text into its parts. Some plain errors carry a server's JSON record as their message. */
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

/** Removes technical prefixes from a server's text, and the colons around it. */
export function cleanErrorText(text: string, connectionText = CONECTION_ERROR): string {
  const cleaned = text.replace(/(koviibexception|provedor retornou erro) *:? */gi, '').replace(/^[\s:]+|[\s:]+$/g, '');
  if (cleaned.includes('problema de conexão')) return connectionText;
  return cleaned || (text && GENERAL_ERROR_MESSAGE);
}

const FAULTS = ['TypeError', 'RangeError', 'ReferenceError', 'SyntaxError', 'PhoneFailure'];

/** Ends each sentence that is followed by another one in the next line. The bank often leaves out the full stop. */
export const endSentences = (text: string) => text.replace(/([^\s.:;,!?…])\n(?=\p{Lu})/gu, '$1.\n');

/** What went wrong and what to do about it, in one line. */
export const inOneLine = ({ title, subject }: Partial<Pick<KovError, 'title' | 'subject'>>): string =>
  endSentences([title, subject].filter(Boolean).join('\n')).replaceAll('\n', ' ');

/**
 * The text to show to the customer. For bugs in the application, whose messages only developers understand, it is a general one.
 */
export function customerText(failure: unknown): string {
  const { name, message } = (failure ?? {}) as Partial<Error>;
  // Libraries also report our mistakes, for example "data is undefined".
  if (!name || !(FAULTS.includes(name) || /\bundefined\b/.test(message ?? ''))) return message ?? String(failure ?? '');
  console.error(failure);
  return GENERAL_ERROR_MESSAGE;
}
