import { Fragment } from 'react';
import type { Navigation } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { Title } from '@/design-system/components/text/Title';
import type { Entry } from './Entry';
import { openEntry } from './openEntry';
import { useEntries } from './useEntries';

export interface EntriesProps {
  entries: Entry[];
  navigation: Navigation;
  /** Hears of each press before the entry opens. */
  onPress?(entry: Entry): void;
}

/** Entries one below the other, on a card of their own. Without any there is no card. */
export function EntryList({ title, entries, navigation, onPress }: EntriesProps & { title?: string }) {
  const shown = useEntries(entries);
  if (!shown.length) return null;
  return (
    <Card>
      {title && <Title size="small">{title}</Title>}
      {shown.map((entry, index) => (
        <Fragment key={entry.id}>
          {index > 0 && <Divider />}
          <NavigationLine
            chevron
            label={entry.label}
            description={entry.description}
            value={entry.badge}
            prefixIconProps={entry.iconName ? { name: entry.iconName } : undefined}
            onPress={() => {
              onPress?.(entry);
              openEntry(entry, navigation);
            }}
          />
        </Fragment>
      ))}
    </Card>
  );
}
