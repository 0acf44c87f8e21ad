import type { Navigation, NavigationRecord } from '@/core/navigation';
import { open } from '@/core/open';
import { sendEventWidgetClick, setWidgetContext } from './events';

/** Opens a screen from a widget, and reports it. */
export function openFromWidget(record: NavigationRecord, navigation: Navigation) {
  const { target = '' } = record;
  setWidgetContext(target);
  sendEventWidgetClick(target);
  void open(record, navigation);
}
