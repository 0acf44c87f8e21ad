import { useEffect, useState } from 'react';
import { cleanErrorText } from '@/core/errors';
import { KovBottomSheet } from '@/ui-kit/overlays/KovBottomSheet';

/**
 * For a screen that shows failures in a sheet of its own: gives the message, the id of the sheet to draw,
 * and what takes a server's message. Every call of it opens the sheet.
 */
export function ErrorSheetState(): [message: string, sheetId: string, setError: (serverMessage: string) => void] {
  const [id] = useState(() => `ERROR_BOTTOM_SHEET${Math.random()}`);
  // A new record each time, so that the same message again is a change too.
  const [error, setError] = useState({ message: '' });
  useEffect(() => {
    if (error.message) KovBottomSheet.show(id);
  }, [error, id]);
  return [error.message, id, (serverMessage) => setError({ message: cleanErrorText(serverMessage) })];
}
