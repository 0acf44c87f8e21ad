/*
 * Shows items in two cards, the selected ones in their order and the others below. The list keeps
 * no state: each tap computes a new array with toggle or moveUp and gives it to onChange, and the
 * caller has to pass it back as items for the change to appear.
 */
import { View } from 'react-native';
import { Switch } from '@/design-system/components/choice/Switch';
import { IconButton } from '@/design-system/components/press/IconButton';
import { CardRows } from '@/journeys/pages/CardRows';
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
  const chosen = items.filter(({ selected }) => selected);
  const more = items.filter(({ selected }) => !selected);
  // The index counts within the item's own card. Only selected items use it, to name the neighbour
  // above, and for the first one chosen[index - 1] is never read. moveUp swaps neighbours in the
  // whole array, so the label and the move agree only while selected items come first, as toggle
  // arranges them.
  const row = (item: T, index: number) => (
    <View key={item.identifier} style={line}>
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
  );
  // Without any items there is one message. If only one of the cards has no items, that card gets
  // empty={null} instead.
  if (items.length === 0) return <Emptiness empty={empty} />;
  return (
    <>
      <CardRows title={title} empty={null}>
        {chosen.map(row)}
      </CardRows>
      <CardRows title={moreTitle} empty={null}>
        {more.map(row)}
      </CardRows>
    </>
  );
}

const line = { flexDirection: 'row', alignItems: 'center', gap: 20 } as const;
