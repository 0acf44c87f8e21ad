import type { Navigation } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { entryOf } from './entryOf';
import { executeTouchAction, type Place } from './executeTouchAction';
import type { MenuItem } from './MenuItem';

/** Entries as the menu's tab lists them: a group opens on a screen of its own. */
export const menuEntries = (items: MenuItem[], navigation: Navigation, from?: Place): Entry[] =>
  items.map((item) =>
    entryOf(item, () => {
      if (item.acao) void executeTouchAction(item, navigation, from);
      else navigation.push('MenuSublevel', { selectedItem: item });
    }),
  );
