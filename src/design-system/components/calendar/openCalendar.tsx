import { closeBottomSheet, openBottomSheet } from '../overlay/openBottomSheet';
import { DateFieldCalendar } from './DateFieldCalendar';
import type { CalendarRequest } from './request';

const ID = 'calendar';

/** Lets the customer choose a day or a period in a sheet, which then closes. */
export function openCalendar({ title, onDismiss, onConfirm, ...request }: CalendarRequest) {
  let isConfirmed = false;
  openBottomSheet({
    bottomSheetId: ID,
    title,
    onDismiss: () => isConfirmed || onDismiss?.(),
    scrollable: !request.scrollable,
    children: (
      <DateFieldCalendar
        {...request}
        onConfirm={(choice) => {
          isConfirmed = true;
          onConfirm(choice);
          closeBottomSheet(ID);
        }}
      />
    ),
  });
}
