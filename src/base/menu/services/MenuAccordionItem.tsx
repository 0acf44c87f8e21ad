/*
 * Draws a card whose header shows or hides a list of entries. useEntries first reduces the entries
 * to those that are to be shown, and the same result decides whether the card exists at all and
 * fills its rows.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Navigation } from '@/core/navigation';
import { Card } from '@/design-system/components/card/Card';
import { Icon } from '@/design-system/components/icon/Icon';
import { Title } from '@/design-system/components/text/Title';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { type Entry, EntryRows, useEntries } from '@/journeys/entries';

interface Props {
  title: string;
  entries: Entry[];
  navigation: Navigation;
  startsOpen?: boolean;
}

/** A group of menu entries that can be expanded. */
export function MenuAccordionItem({ title, entries, navigation, startsOpen = false }: Props) {
  const styles = useStyles(MenuAccordionItemStyles);
  // startsOpen only counts for the first drawing. Changing it later neither opens nor closes the
  // card.
  const [isOpen, setIsOpen] = useState(startsOpen);
  const shown = useEntries(entries);
  // A group without visible entries would be a header that opens onto nothing. This return has to
  // stay below the hooks, which must run in the same order each time.
  if (!shown.length) return null;
  return (
    <Card>
      <PressArea accessibilityState={{ expanded: isOpen }} onPress={() => setIsOpen(!isOpen)} style={styles.header}>
        <Title size="small" accessibilityRole="text" preventOverflow>
          {title}
        </Title>
        <Icon name={isOpen ? 'ui-chevron-small-up' : 'ui-chevron-small-down'} color={styles.chevron} />
      </PressArea>
      {isOpen && (
        <View style={styles.entries}>
          <EntryRows entries={shown} navigation={navigation} />
        </View>
      )}
    </Card>
  );
}

/**
 * In the header, the margin of -20 and the padding of 20 cancel out: the title stays in its place
 * while the area that reacts grows by 20 on each side. Change both together.
 */
const MenuAccordionItemStyles = createStyles((tokens) => ({
  // The whole card can be pressed, not only its text.
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: -20,
    padding: 20,
    borderRadius: tokens.SizeBorderRadiusLarge,
  },
  entries: { marginTop: 20 },
  chevron: tokens.ColorIconSoft,
}));
