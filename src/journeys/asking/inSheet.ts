import type { ReactNode } from 'react';
import { openBottomSheet, type SheetEntry } from '@/design-system/components/overlay/openBottomSheet';
import { withoutLoader } from '../task/run';

/** Shows a sheet with custom content, which calls `answer`. Returns undefined if the customer closes the sheet. */
export const inSheet = <T>(sheet: SheetEntry, content: (answer: (given?: T) => void) => ReactNode): Promise<T | undefined> =>
  withoutLoader(
    () =>
      new Promise((resolve) => {
        let answered: T | undefined;
        const answer = (given?: T) => {
          answered = given;
          close();
        };
        const close = openBottomSheet({ ...sheet, onDismiss: () => resolve(answered), children: content(answer) });
      }),
  );
