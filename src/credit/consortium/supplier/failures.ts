import { customerText, GENERAL_ERROR_MESSAGE, inOneLine, KovError } from '@/core/errors';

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

/**
 * Returns the text of a failed request and the server's error code. Some errors have the server's whole answer as their message.
 */
export function serverErrorText(failure: Error) {
  const { error, providencia, codigoMensagem = (failure as KovError).codigoMensagem } = buildErrorMessage(customerText(failure));
  return {
    text: inOneLine({ title: error, subject: providencia }) || GENERAL_ERROR_MESSAGE,
    code: codigoMensagem === undefined ? undefined : String(codigoMensagem),
  };
}
