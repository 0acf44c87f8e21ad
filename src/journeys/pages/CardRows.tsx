import { Children, type ReactNode, useState } from 'react';
import { Card } from '@/design-system/components/card/Card';
import { CardListStyles, InCard } from '@/design-system/components/card/card-list';
import { Divider } from '@/design-system/components/line/Divider';
import { NavigationLine } from '@/design-system/components/line/NavigationLine';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { inLanguage } from '@/design-system/translations/language';
import { Emptiness, type WhenEmpty } from './emptiness';
import { Perforation } from './Perforation';

/** Drawing more rows than this at once would block the screen. */
const ROWS_AT_ONCE = 50;

interface Props {
  title?: string;
  empty?: WhenEmpty;
  /** The coloured beginning of a receipt. */
  head?: ReactNode;
  /** A last row, which is separated like the stub of a ticket. */
  stub?: ReactNode;
  children: ReactNode;
}

/** A card with rows. Without any, `empty` replaces the card and its heading, and by default nothing is drawn. Of many rows, the customer opens more. */
export function CardRows({ title, empty, head, stub, children }: Props) {
  const styles = useStyles(CardListStyles);
  const [most, setMost] = useState(ROWS_AT_ONCE);
  const all = Children.toArray(children);
  if (all.length === 0 && !head && !stub) return <Emptiness empty={empty} />;
  const more = (
    <NavigationLine
      chevron={false}
      key="more"
      debounceTime={0}
      label={inLanguage('Mostrar mais', 'Show more')}
      onPress={() => setMost(most + ROWS_AT_ONCE)}
    />
  );
  const rows = all.length > most ? [...all.slice(0, most), more] : all;
  return (
    <>
      {title ? <SectionHeading>{title}</SectionHeading> : null}
      <Card contentStyle={[styles.rows, head ? styles.clipped : undefined]}>
        {head}
        {head && rows.length > 0 && <Perforation />}
        {rows.map((row, index) => (
          <InCard value={true} key={(row as { key?: string }).key}>
            {index > 0 && <Divider />}
            {row}
          </InCard>
        ))}
        {stub && rows.length > 0 && <Perforation hasLine />}
        {stub}
      </Card>
    </>
  );
}
