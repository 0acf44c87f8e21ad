import { useEffect, useState } from 'react';
import { GENERAL_ERROR_MESSAGE } from '@/core/errors';
import { readableError } from '@/core/request';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';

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
  return [
    error.message,
    id,
    (serverMessage) => setError({ message: readableError(serverMessage) || (serverMessage && GENERAL_ERROR_MESSAGE) }),
  ];
}
