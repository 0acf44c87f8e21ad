/*
 * Opens a bottom sheet for the first failure of the schedule and closes it when the screen goes
 * away. The ref holds that failure across renders, and the effect depends on it alone, so later
 * errors can't open the sheet again.
 */
import { useEffect, useRef } from 'react';
import { LoginEnded } from '@/core/errors';
import { KovNavigation } from '@/core/navigation';
import { closeBottomSheet, openBottomSheet } from '@/design-system/components/overlay/openBottomSheet';
import { Button } from '@/design-system/components/press/Button';
import { refusalTitle } from './schedule';

/**
 * Opening and closing must use the same id, or the sheet would stay open.
 */
const SHEET = 'SEARCH_SCHEDULE_ID';
const errorTitle = 'Não foi possível consultar a agenda';
const errorDescription = 'Tente de novo em alguns instantes.';

/** Shows the first error in a sheet that leads back. If the customer closes the sheet, later errors appear on the screen. */
export function useFailureSheet(error: Error | null): void {
  const first = useRef<Error>(undefined);
  // The end of the login is passed over and doesn't use up the place of the first error.
  if (error && !(error instanceof LoginEnded)) first.current ??= error;
  const failure = first.current;
  useEffect(() => {
    if (!failure) return;
    // Words known for a refusal replace the general title, and the advice to try again is dropped.
    const refusal = refusalTitle(failure);
    const close = () => closeBottomSheet(SHEET);
    openBottomSheet({
      bottomSheetId: SHEET,
      title: refusal ?? errorTitle,
      paragraph: refusal ? undefined : errorDescription,
      buttonGroupProps: { children: <Button label="OK" onPress={close} /> },
      // The button closes the sheet through its own handler, and this one then takes the customer
      // back.
      onPressButton: () => KovNavigation.goBack(),
    });
    // As cleanup of the effect, this keeps the sheet from outliving the screen that opened it.
    return close;
  }, [failure]);
}
