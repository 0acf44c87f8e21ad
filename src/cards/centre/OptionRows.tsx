/*
 * Lists entries as rows under a title and opens the pressed one through `openEntry`. Ids must be
 * unique within a list, as they are the React keys, and an entry without an icon gets a card.
 */
import type { Navigation } from '@/core/navigation';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { type Entry, openEntry } from '@/journeys/entries';
import { CardRows } from '@/journeys/pages/CardRows';

export const OptionRows = ({ title, entries, navigation }: { title: string; entries: Entry[]; navigation: Navigation }) => (
  <CardRows title={title}>
    {entries.map((entry) => (
      <NavigationLine
        key={entry.id}
        chevron
        label={entry.label}
        description={entry.description}
        prefixIconProps={{ name: entry.iconName ?? 'credit-card' }}
        onPress={() => openEntry(entry, navigation)}
      />
    ))}
  </CardRows>
);
