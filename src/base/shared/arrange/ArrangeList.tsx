import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { Switch } from '@/design-system/components/choice/Switch';
import { Divider } from '@/design-system/components/line/Divider';
import { IconButton } from '@/design-system/components/press/IconButton';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { Emptiness, type WhenEmpty } from '@/journeys/pages/emptiness';
import { type Arranged, moveUp, toggle } from './arrange';

interface Props<T> {
  items: T[];
  empty?: WhenEmpty;
  onChange(items: T[]): void;
  /** Heading of the selected items. */
  title?: string;
  /** Heading of the other items. */
  moreTitle: string;
}

/** Lets the customer select and sort items. */
export function ArrangeList<T extends Arranged>({ items, empty, onChange, title, moreTitle }: Props<T>) {
  const styles = useStyles(CardListStyles);
  const chosen = items.filter(({ selected }) => selected);
  const more = items.filter(({ selected }) => !selected);
  const row = (item: T, index: number) => (
    <View key={item.identifier}>
      {index > 0 && <Divider />}
      <View style={line}>
        <View style={{ flex: 1 }}>
          <Switch
            label={item.desc}
            description={item.description}
            value={item.selected}
            onValueChange={() => onChange(toggle(items, item.identifier))}
          />
        </View>
        {item.selected && chosen.length > 1 && (
          <IconButton
            disabled={index === 0}
            iconProps={{ name: 'chevron-up' }}
            accessibilityLabel={index === 0 ? `${item.desc} é o primeiro` : `Pôr ${item.desc} antes de ${chosen[index - 1].desc}`}
            debounceTime={0}
            style={{ alignSelf: 'center' }}
            onPress={() => onChange(moveUp(items, item.identifier))}
          />
        )}
      </View>
    </View>
  );
  if (items.length === 0) return <Emptiness empty={empty} />;
  return (
    <>
      {chosen.length > 0 && (
        <>
          {title && <SectionHeading>{title}</SectionHeading>}
          <Card contentStyle={styles.rows}>{chosen.map(row)}</Card>
        </>
      )}
      {more.length > 0 && (
        <>
          <SectionHeading>{moreTitle}</SectionHeading>
          <Card contentStyle={styles.rows}>{more.map(row)}</Card>
        </>
      )}
    </>
  );
}

const line = { flexDirection: 'row', alignItems: 'center', gap: 20 } as const;
