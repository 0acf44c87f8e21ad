import { useEffect, useEffectEvent } from 'react';
import { buildErrorMessage, customerText, GENERAL_ERROR_MESSAGE, inOneLine, type KovError } from '@/core/errors';
import type { Answered } from '@/core/query';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { alertError } from '@/journeys/task/run';
import { wayOut } from '@/journeys/task/wayOut';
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

export function showErrorSheet(id: string, failure: Error) {
  if (wayOut(failure)) return alertError(failure);
  tellInSheet({
    id,
    icon: 'ui-warning',
    title: Texts.OPS_TITLE,
    text: serverErrorText(failure).text,
    close: Texts.OK_I_UNDERSTOOD_TEXT,
  });
}

/** For steps whose data couldn't be loaded. Behind the error sheet, the step has a button to try again. */
export function useErrorSheet(id: string, { error: failure }: Answered<unknown>) {
  const tell = useEffectEvent((error: Error) => showErrorSheet(id, error));
  useEffect(() => void (failure && tell(failure)), [failure]);
}
