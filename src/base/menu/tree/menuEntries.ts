import type { Navigation } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { entryOf } from './entryOf';
import { executeTouchAction, type Place } from './executeTouchAction';
import type { MenuItem } from './MenuItem';

/** For entries whose names we don't know. */
const OTHER_ICON = 'fin-services';

/** Converts entries for the menu's tab, where groups open on their own screen. */
export function menuEntries(items: MenuItem[], navigation: Navigation, from?: Place): Entry[] {
  const entries = items.map((item) =>
    entryOf(item, () => {
      if (item.acao) void executeTouchAction(item, navigation, from);
      else navigation.push('MenuSublevel', { selectedItem: item });
    }),
  );
  // If only some rows had an icon, their texts wouldn't be aligned.
  if (!entries.some(({ iconName }) => iconName)) return entries;
  return entries.map((entry) => ({ ...entry, iconName: entry.iconName ?? OTHER_ICON }));
}
