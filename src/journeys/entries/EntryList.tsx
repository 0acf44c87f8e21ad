import { CardRows } from '../pages/CardRows';
import { type EntriesProps, EntryRows } from './EntryRows';
import { useEntries } from './useEntries';

/** Entries one below the other, on a card of their own. Without any there is no card. */
export function EntryList({ title, entries, ...props }: EntriesProps & { title?: string }) {
  const shown = useEntries(entries);
  if (!shown.length) return null;
  return (
    <CardRows title={title}>
      <EntryRows {...props} entries={shown} />
    </CardRows>
  );
}
