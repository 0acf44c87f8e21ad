import { buildErrorMessage, customerText, GENERAL_ERROR_MESSAGE, inOneLine, type KovError } from '@/core/errors';
import type { Answered } from '@/core/query';
import { type News, tellInSheet } from '@/journeys/asking/tellInSheet';
import { useFailureSheet } from '@/journeys/asking/useFailureSheet';
import { ConsortiumTexts as Texts } from '../constants';

/** The ids of the error sheets, one for each step. */
export const ErrorSheets = {
  MENU: 'menu-bs-error',
  CHOICE: 'choice-bs-error',
  ADDRESS: 'address-bs-error',
  SELLER: 'error-credit-letter-seller-account',
  DOCUMENTS: 'id-errorSendDocuments',
  SUMMARY: 'abstract-bs-error',
};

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

const newsOf = (id: string, failure: Error): News => ({
  id,
  icon: 'ui-warning',
  title: Texts.OPS_TITLE,
  text: serverErrorText(failure).text,
  close: Texts.OK_I_UNDERSTOOD_TEXT,
});

/** For the `onError` of `run` and the `tell` of an order. */
export const showErrorSheet = (id: string, failure: Error) => tellInSheet(newsOf(id, failure));

/** For steps whose data couldn't be loaded. Behind the error sheet, the step has a button to try again. */
export const useErrorSheet = (id: string, { error }: Answered<unknown>) =>
  useFailureSheet(error, (failure) => newsOf(id, failure));
