import { Card } from '@/design-system/components/card/Card';
import { Title } from '@/design-system/components/text/Title';
import { type EntriesProps, EntryRows } from './EntryRows';
import { useEntries } from './useEntries';

/** Entries one below the other, on a card of their own. Without any there is no card. */
export function EntryList({ title, entries, ...props }: EntriesProps & { title?: string }) {
  const shown = useEntries(entries);
  if (!shown.length) return null;
  return (
    <Card>
      {title && <Title size="small">{title}</Title>}
      <EntryRows {...props} entries={shown} />
    </Card>
  );
}
