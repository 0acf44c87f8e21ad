import { useState } from 'react';
import { type LayoutChangeEvent, ScrollView, View } from 'react-native';
import { Icon } from '@/design-system/components/icon/Icon';
import { Label } from '@/design-system/components/text/Label';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useIsNarrow } from '@/design-system/narrow';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, textStyle, useStyles } from '@/design-system/theme';
import type { Entry } from './Entry';
import type { EntriesProps } from './EntryRows';
import { openEntry } from './openEntry';
import { useAhead } from './useAhead';
import { useEntries } from './useEntries';

/** Number of tiles that fit next to each other. */
export const TILES_IN_A_ROW = 5;

interface Props extends EntriesProps {
  title?: string;
  /** The tiles are inside a card. */
  onCard?: boolean;
  /** The tiles are on the brand colour. */
  onBrand?: boolean;
  /** Centres the tiles if there are only a few. */
  centred?: boolean;
}

/**
 * Puts a long label on several lines, without splitting its words. Phones can make a tile as wide as its longest line, but not as wide
 * as its longest word.
 */
const inLines = (label: string) => label.replace(/(?!.{1,12}$)(.{1,12}) /g, '$1\n');

/** Entries as icons in one or two rows, which scroll sideways if necessary. */
export function EntryTiles({ title, entries, navigation, centred, ...ground }: Props) {
  const styles = useStyles(EntryTilesStyles);
  const shown = useEntries(entries);
  /** Height of the first row. If one of its labels needs two lines, the whole second row moves down. */
  const [height, setHeight] = useState(0);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => setHeight((before) => Math.max(before, layout.height));
  useAhead(shown);
  if (!shown.length) return null;
  const columns = shown.length > TILES_IN_A_ROW ? Math.ceil(shown.length / 2) : shown.length;
  const isFull = columns > 3;
  const rows = [shown.slice(0, columns), shown.slice(columns)];
  return (
    <View style={styles.block}>
      {title && <SectionHeading>{title}</SectionHeading>}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        horizontal
        showsHorizontalScrollIndicator={false}
        bounces={isFull}
        style={styles.scroll}
        contentContainerStyle={isFull ? styles.full : [styles.few, centred && styles.centred]}
      >
        {rows[0].map((entry, column) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: "Desbloquear" takes the place of "Bloquear", and keeps the focus
          <View key={column} style={[styles.column, isFull && styles.wide]}>
            <View onLayout={measure} style={{ minHeight: height }}>
              <Tile entry={entry} navigation={navigation} {...ground} />
            </View>
            {rows[1][column] && <Tile entry={rows[1][column]} navigation={navigation} {...ground} />}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

function Tile({ entry, navigation, onCard, onBrand }: { entry: Entry } & Omit<Props, 'entries'>) {
  const styles = useStyles(EntryTilesStyles);
  const isNarrow = useIsNarrow();
  const { label, iconName = 'ui-link', badge, isOwned } = entry;
  return (
    <PressArea
      accessibilityHint={badge ? String(badge) : isOwned ? 'Você já tem' : undefined}
      feedback="opacity"
      debounceTime={500}
      onPress={() => openEntry(entry, navigation)}
      style={styles.tile}
    >
      <View style={[styles.square, onCard && styles.onCard, onBrand && styles.onBrand, isOwned && styles.owned]}>
        <Icon
          name={iconName}
          color={onBrand ? styles.white : isOwned ? styles.good : styles.icon}
          badgeProps={badge ? { label: badge } : null}
        />
        {isOwned && (
          <View style={styles.tick}>
            <Icon name="ui-selected" size="small" color={styles.white} />
          </View>
        )}
      </View>
      <Label size="small" color={onBrand ? styles.white : undefined} style={[styles.label, isNarrow && styles.narrowLabel]}>
        {inLines(label)}
      </Label>
    </PressArea>
  );
}

const EntryTilesStyles = createStyles((tokens) => ({
  block: { gap: tokens.SizeSpaceSemiregular },
  // Up to the screen's edge, so that it doesn't cut off tiles next to an empty margin. Above them is space for their ticks.
  scroll: { flexGrow: 0, marginHorizontal: -tokens.SizeSpaceRegular, marginTop: -6 },
  centred: { flexGrow: 1, justifyContent: 'center' },
  full: { flexGrow: 1, paddingTop: 6, gap: tokens.SizeSpaceTiny, paddingHorizontal: tokens.SizeSpaceRegular },
  few: { paddingTop: 6, gap: tokens.SizeSpaceSmall, paddingHorizontal: tokens.SizeSpaceRegular },
  column: { minWidth: 80, gap: tokens.SizeSpaceSemiregular },
  wide: { flexGrow: 1, minWidth: 0 },
  tile: { alignItems: 'center', gap: tokens.SizeSpaceSmall, borderRadius: 16 },
  square: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: tokens.ColorBackgroundNeutralDefault,
  },
  onCard: { width: 48, height: 48, backgroundColor: tokens.ColorBackgroundHighlightSoft },
  onBrand: { backgroundColor: 'rgba(255, 255, 255, 0.14)' },
  owned: { backgroundColor: tokens.ColorBackgroundSuccessSoft },
  tick: {
    position: 'absolute',
    top: -6,
    right: -6,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: tokens.ColorBackgroundNeutralDefault,
    backgroundColor: tokens.ColorIconSuccess,
  },
  good: tokens.ColorIconSuccess,
  white: tokens.ColorTextOnHighlight,
  label: { marginHorizontal: 2, textAlign: 'center' },
  narrowLabel: textStyle(12, '500'),
  icon: tokens.ColorIconHighlight,
}));
