import { KovError } from '@/core/records';
import { CONECTION_ERROR, GENERAL_ERROR_MESSAGE } from './messages';

interface ErrorMessage {
  error?: string;
  providencia?: string;
  errorCode?: string;
  codigoMensagem?: string | number;
}

/** Splits a failure's text for the customer into its parts. Some systems send a whole JSON record as text. */
export function buildErrorMessage(error: unknown): ErrorMessage {
  if (error instanceof KovError) {
    const { title, subject, errorCode, codigoMensagem } = error;
    return { error: title, providencia: subject, errorCode, codigoMensagem };
  }
  const text = customerText(error);
  try {
    const record = JSON.parse(text);
    if (record && typeof record === 'object') return record;
  } catch {}
  return { error: text };
}

/** Removes technical prefixes from a server's text, and the colons around it. */
export function cleanErrorText(text: string): string {
  const cleaned = text.replace(/(koviibexception|provedor retornou erro) *:? */gi, '').replace(/^[\s:]+|[\s:]+$/g, '');
  if (cleaned.includes('problema de conexão')) return CONECTION_ERROR;
  return cleaned || (text && GENERAL_ERROR_MESSAGE);
}

/** Ends each sentence that is followed by another one in the next line. The bank often leaves out the full stop. */
export const endSentences = (text: string) => text.replace(/([^\s.:;,!?…])\n(?=[A-ZÀ-Ý])/g, '$1.\n');

/** What went wrong and what to do about it, in one line. */
export const inOneLine = ({ title, subject }: Partial<Pick<KovError, 'title' | 'subject'>>): string =>
  endSentences([title, subject].filter(Boolean).join('\n')).replaceAll('\n', ' ');

/** The text to show to the customer. Of all errors, only a `KovError` has one. The others are for developers. */
export function customerText(failure: unknown): string {
  if (!(failure instanceof Error) || failure instanceof KovError) {
    return (failure as { message?: string } | undefined)?.message ?? String(failure ?? '');
  }
  console.error(failure);
  return GENERAL_ERROR_MESSAGE;
}
