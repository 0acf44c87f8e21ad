import { Fragment } from 'react';
import type { Navigation } from '@/core/navigation';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { useIsNarrow } from '@/design-system/narrow';
import type { Entry } from './Entry';
import { openEntry } from './openEntry';
import { useAhead } from './useAhead';

export interface EntriesProps {
  entries: Entry[];
  navigation: Navigation;
}

/** Draws every entry that it gets. For cards that have already removed what this customer can't use. */
export function EntryRows({ entries, navigation }: EntriesProps) {
  useAhead(entries);
  // With text twice as large on a small phone, the longest words need the whole width.
  const hasIcons = !useIsNarrow(180);
  return entries.map((entry, index) => (
    <Fragment key={entry.id}>
      {index > 0 && <Divider indent={hasIcons && entry.iconName ? 'icon' : undefined} />}
      <NavigationLine
        label={entry.label}
        description={entry.description}
        value={entry.badge}
        prefixIconProps={hasIcons && entry.iconName ? { name: entry.iconName } : undefined}
        onPress={() => openEntry(entry, navigation)}
      />
    </Fragment>
  ));
}
