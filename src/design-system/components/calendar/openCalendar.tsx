import { closeBottomSheet, openBottomSheet } from '../overlay/openBottomSheet';
import { DateFieldCalendar } from './DateFieldCalendar';
import type { CalendarRequest } from './request';

const ID = 'calendar';

/** Lets the customer choose a day or a period in a sheet, which then closes. */
export function openCalendar({ title, onDismiss, onConfirm, ...request }: CalendarRequest) {
  openBottomSheet({
    bottomSheetId: ID,
    title,
    onDismiss,
    scrollable: !request.scrollable,
    children: (
      <DateFieldCalendar
        {...request}
        onConfirm={(choice) => {
          onConfirm(choice);
          closeBottomSheet(ID);
        }}
      />
    ),
  });
}
