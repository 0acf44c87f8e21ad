import { useEffect, useState } from 'react';
import { CONECTION_ERROR, GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';

/** Removes technical prefixes from a server's text, and the colons around it. */
export function cleanErrorText(text: string): string {
  const cleaned = text.replace(/(koviibexception|provedor retornou erro) *:? */gi, '').replace(/^[\s:]+|[\s:]+$/g, '');
  if (cleaned.includes('problema de conexão')) return CONECTION_ERROR;
  return cleaned || (text && GENERAL_ERROR_MESSAGE);
}

/**
 * State for screens that show errors in a sheet. Returns the message, the sheet's id, and a function that opens the sheet with a
 * server's message.
 */
export function ErrorSheetState(): [message: string, sheetId: string, setError: (serverMessage: string) => void] {
  const [id] = useState(() => `ERROR_BOTTOM_SHEET${Math.random()}`);
  // An object rather than a text, so that the same message opens the sheet again.
  const [error, setError] = useState({ message: '' });
  useEffect(() => {
    if (error.message) KovBottomSheet.show(id);
  }, [error, id]);
  return [error.message, id, (serverMessage) => setError({ message: cleanErrorText(serverMessage) })];
}
