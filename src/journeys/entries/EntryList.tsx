import { CardRows } from '../pages/CardRows';
import { type EntriesProps, EntryRows } from './EntryRows';
import { useEntries } from './useEntries';

/** A list of entries in a card. Without entries nothing is drawn. */
export function EntryList({ title, entries, ...props }: EntriesProps & { title?: string }) {
  const shown = useEntries(entries);
  if (!shown.length) return null;
  return (
    <CardRows title={title}>
      <EntryRows {...props} entries={shown} />
    </CardRows>
  );
}
