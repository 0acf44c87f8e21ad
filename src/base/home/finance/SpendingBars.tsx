/*
 * Draws the first groups of the month's spending, each with its icon, total and a bar. The bar's
 * width comes from `value`, the share of the largest group and not of the sum: totals of 800 and
 * 200 give bars of 100% and 25%.
 */
import { View } from 'react-native';
import { Money } from '@/core/text';
import { Icon } from '@/design-system/components/icon/Icon';
import { presetColour } from '@/design-system/components/icon/icon-colours';
import { Label } from '@/design-system/components/text/Label';
import { createStyles, useStyles, useTokens } from '@/design-system/theme';
import { useReais } from '@/journeys/amounts/amounts';
import type { Spending } from './data';

/**
 * Cuts off the end of the list, so `data` must come with the largest group first, as
 * fetchConsumptionProfileData sorts it.
 */
const SHOWN = 4;

/** Where the month's money went. */
export function SpendingBars({ data }: { data: Spending[] }) {
  const styles = useStyles(SpendingBarsStyles);
  // Needed besides the styles, because a bar's colour follows from its icon, which is known only
  // from the data.
  const tokens = useTokens();
  const reais = useReais();
  return (
    <View style={styles.list}>
      {data.slice(0, SHOWN).map(({ label, iconName, total, value }) => (
        <View key={label} accessible accessibilityLabel={`${label}: ${reais(Money.cents(total))}`} style={styles.row}>
          <Icon name={iconName} presetColor />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Label size="small" numberOfLines={1} style={styles.label}>
                {label}
              </Label>
              <Label size="small">{reais(Money.cents(total))}</Label>
            </View>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${value * 100}%`, backgroundColor: presetColour(iconName, tokens) }]} />
            </View>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * `label` may shrink, so a long name is cut before it pushes the total out of the line.
 */
const SpendingBarsStyles = createStyles((tokens) => ({
  list: { gap: tokens.SizeSpaceRegular, marginTop: tokens.SizeSpaceRegular },
  row: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSemiregular },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: tokens.SizeSpaceSmall },
  label: { flexShrink: 1 },
  track: { height: 6, borderRadius: 3, backgroundColor: tokens.ColorBackgroundPressed, overflow: 'hidden' },
  bar: { height: 6, borderRadius: 3 },
}));
