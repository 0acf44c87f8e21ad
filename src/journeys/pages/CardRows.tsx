import { Children, type ReactNode } from 'react';
import { Card } from '@/design-system/components/card/Card';
import { CardListStyles, InCard } from '@/design-system/components/card/card-list';
import { Divider } from '@/design-system/components/line/Divider';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';

/** A card with rows. If there are no rows, neither the card nor its heading is drawn. */
export function CardRows({ title, children }: { title?: string; children: ReactNode }) {
  const styles = useStyles(CardListStyles);
  const rows = Children.toArray(children);
  if (rows.length === 0) return null;
  return (
    <>
      {title ? <SectionHeading>{title}</SectionHeading> : null}
      <Card contentStyle={styles.rows}>
        {rows.map((row, index) => (
          <InCard value={true} key={(row as { key?: string }).key}>
            {index > 0 && <Divider />}
            {row}
          </InCard>
        ))}
      </Card>
    </>
  );
}
