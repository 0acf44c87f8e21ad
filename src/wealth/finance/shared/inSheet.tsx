import type { ReactNode } from 'react';
import { closeBottomSheet, openBottomSheet, type SheetEntry } from '@/design-system/components/overlay/openBottomSheet';
import { withoutLoader } from '@/journeys/task/run';

/** Asks with a content of one's own, which calls `answer`. Closing the sheet gives nothing. */
export const inSheet = <T,>(sheet: SheetEntry, content: (answer: (given?: T) => void) => ReactNode): Promise<T | undefined> =>
  withoutLoader(
    () =>
      new Promise((resolve) => {
        let answered: T | undefined;
        const answer = (given?: T) => {
          answered = given;
          closeBottomSheet(sheet.bottomSheetId);
        };
        openBottomSheet({ ...sheet, onDismiss: () => resolve(answered), children: content(answer) });
      }),
  );
