import { useEffect, useEffectEvent } from 'react';
import { buildErrorMessage, customerText, GENERAL_ERROR_MESSAGE, type KovError } from '@/core/errors';
import { tellInSheet } from '@/journeys/asking/tellInSheet';
import { wayToNewLogin } from '@/journeys/task/expired';
import { alertError } from '@/journeys/task/run';
import { ConsortiumTexts as Texts } from '../constants';

/** Each step shows its failures under an id of its own. */
export const ErrorSheets = {
  MENU: 'menu-bs-error',
  CHOICE: 'choice-bs-error',
  ADDRESS: 'address-bs-error',
  SELLER: 'error-credit-letter-seller-account',
  DOCUMENTS: 'id-errorSendDocuments',
  SUMMARY: 'abstract-bs-error',
};

/** The text of a failed call, and the server's code for it. Some failures carry the server's whole record as their message. */
export function serverErrorText(failure: Error) {
  const { error, providencia, codigoMensagem = (failure as KovError).codigoMensagem } = buildErrorMessage(customerText(failure));
  return {
    text: [error, providencia].filter(Boolean).join(' ') || GENERAL_ERROR_MESSAGE,
    code: codigoMensagem === undefined ? undefined : String(codigoMensagem),
  };
}

export function showErrorSheet(id: string, failure: Error) {
  // Nothing on this screen mends a session that has ended.
  if (wayToNewLogin(failure)) return alertError(failure);
  tellInSheet({
    id,
    icon: 'ui-warning',
    title: Texts.OPS_TITLE,
    text: serverErrorText(failure).text,
    close: Texts.OK_I_UNDERSTOOD_TEXT,
  });
}

/** For a step whose data didn't come. Behind the sheet the step offers another try. */
export function useErrorSheet(id: string, error: Error | null) {
  const tell = useEffectEvent((failure: Error) => showErrorSheet(id, failure));
  useEffect(() => void (error && tell(error)), [error]);
}
