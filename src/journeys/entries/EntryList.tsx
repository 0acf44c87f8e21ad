import { Card } from '@/design-system/components/card/Card';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { type EntriesProps, EntryRows } from './EntryRows';
import { useEntries } from './useEntries';

/** Entries one below the other, on a card of their own. Without any there is no card. */
export function EntryList({ title, entries, ...props }: EntriesProps & { title?: string }) {
  const styles = useStyles(CardListStyles);
  const shown = useEntries(entries);
  if (!shown.length) return null;
  return (
    <>
      {title && <SectionHeading>{title}</SectionHeading>}
      <Card contentStyle={styles.rows}>
        <EntryRows {...props} entries={shown} />
      </Card>
    </>
  );
}
