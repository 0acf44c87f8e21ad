/*
 * Lists spending groups, each with an icon, its amount and a bar. Nothing is sorted or added up
 * here: the order of the groups and the length of each bar come with the data.
 */
import { View } from 'react-native';
import { Money } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import { useGroupColour } from '../categories/useGroupColour';
import type { Spending } from './data';

/**
 * Groups after the fourth are dropped, not combined into a remainder.
 */
const SHOWN = 4;

/** Where the month's money went. */
export function SpendingBars({ data }: { data: Spending[] }) {
  const styles = useStyles(SpendingBarsStyles);
  const colourOf = useGroupColour();
  const reais = useReais();
  // The label is also the key, so it must be unique among the groups shown. value is a fraction:
  // 0.35 gives a bar of 35% of the track. Each row is a single element for screen readers, which
  // hear the label and amount together.
  return (
    <View style={styles.list}>
      {data.slice(0, SHOWN).map(({ label, iconName, color, total, value }) => (
        <View key={label} accessible accessibilityLabel={`${label}: ${reais(Money.cents(total))}`} style={styles.row}>
          <Icon name={iconName} color={colourOf({ color, iconName })} />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Label size="small" style={styles.label}>
                {label}
              </Label>
              <Label size="small">{reais(Money.cents(total))}</Label>
            </View>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${value * 100}%`, backgroundColor: colourOf({ color, iconName }) }]} />
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The label may shrink and the line may wrap, so a long name doesn't push the amount out of the
 * row. The track cuts off a bar that would be longer than itself.
 */
const SpendingBarsStyles = createStyles((tokens) => ({
  list: { gap: tokens.SizeSpaceRegular, marginTop: tokens.SizeSpaceRegular },
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: tokens.SizeSpaceSmall },
  label: { flexShrink: 1 },
  track: { height: 6, borderRadius: 3, backgroundColor: tokens.ColorBackgroundPressed, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3 },
}));
