import type { Navigation } from '@/core/navigation';
import type { Entry } from '@/journeys/entries';
import { entryOf } from './entryOf';
import { executeTouchAction, type Place } from './executeTouchAction';
import type { MenuItem } from './MenuItem';

/** Converts entries for the menu's tab, where groups open on their own screen. */
export const menuEntries = (items: MenuItem[], navigation: Navigation, from?: Place): Entry[] =>
  items.map((item) =>
    entryOf(item, () => {
      if (item.acao) void executeTouchAction(item, navigation, from);
      else navigation.push('MenuSublevel', { selectedItem: item });
    }),
  );
