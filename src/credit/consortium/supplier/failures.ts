import { buildErrorMessage, customerText, GENERAL_ERROR_MESSAGE, inOneLine, type KovError } from '@/core/errors';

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
