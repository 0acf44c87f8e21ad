import { ScrollView, View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Label } from '@/design-system/components/text/Label';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import type { EntriesProps } from './EntryRows';
import { openEntry } from './openEntry';
import { useEntries } from './useEntries';

/** Entries as icons side by side. They scroll when there are more than fit. */
export function EntryTiles({ entries, navigation }: EntriesProps) {
  const styles = useStyles(EntryTilesStyles);
  const shown = useEntries(entries);
  if (!shown.length) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {shown.map((entry) => (
        <PressArea
          key={entry.id}
          feedback="opacity"
          debounceTime={500}
          onPress={() => openEntry(entry, navigation)}
          style={styles.tile}
        >
          <View style={styles.square}>
            <Icon
              name={entry.iconName ?? 'ui-link'}
              color={styles.icon}
              badgeProps={entry.badge ? { label: entry.badge } : null}
            />
          </View>
          <Label size="small" numberOfLines={2} style={styles.label}>
            {entry.label}
          </Label>
        </PressArea>
      ))}
    </ScrollView>
  );
}

const EntryTilesStyles = createStyles((tokens) => ({
  row: { flexGrow: 1, justifyContent: 'space-between' },
  tile: { alignItems: 'center', gap: tokens.SizeSpaceSmall, width: 84, borderRadius: 16 },
  square: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  label: { textAlign: 'center' },
  icon: tokens.ColorIconHighlight,
}));
