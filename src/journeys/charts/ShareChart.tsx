import { View } from 'react-native';
import { LineBody } from '@/design-system/components/line/LineBody';
import { PressArea } from '@/design-system/press/PressArea';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovPieChart } from '@/ui-kit/chart/KovPieChart';
import { writePercent } from '../amounts/writePercent';
import { type Share, totalOf } from './shares';

interface Props<Value extends number> {
  /** Describes the whole, in the middle of the ring. */
  title: string;
  shares: Share<Value>[];
  /** Formats a value. Without it only percentages are shown. */
  write?(value: NoInfer<Value> | undefined): string;
  /** The name of the highlighted share. */
  selected?: string;
  /** Makes the rows of the legend clickable. */
  onPress?(share: Share<Value>): void;
  /** Set it if a press opens something, so that rows have an arrow. */
  leadsOn?: boolean;
}

/** A ring chart with a legend. Use it inside a `Card`. */
export function ShareChart<Value extends number>(props: Props<Value>) {
  const { title, shares, write, selected, onPress, leadsOn } = props;
  const styles = useStyles(ShareChartStyles);
  const chosen = shares.find(({ name }) => name === selected);
  const colorOf = (share: Share<Value>) => (chosen && share !== chosen ? styles.paleColor : share.color);
  return (
    <View>
      <KovPieChart
        data={shares.map((share) => ({ value: share.value, hexColor: colorOf(share) }))}
        innerLabel={chosen?.name ?? title}
        innerValue={write?.(chosen?.value ?? totalOf(shares))}
      />
      {shares.map((share) => {
        const row = (
          <>
            <View style={[styles.dot, { backgroundColor: colorOf(share) }]} />
            <LineBody
              label={share.name}
              description={write?.(share.value)}
              value={writePercent(share.percent, 1)}
              chevron={leadsOn}
            />
          </>
        );
        return onPress ? (
          <PressArea
            key={share.name}
            feedback="opacity"
            aria-pressed={chosen && share === chosen}
            onPress={() => onPress(share)}
            style={styles.row}
          >
            {row}
          </PressArea>
        ) : (
          <View key={share.name} accessible style={styles.row}>
            {row}
          </View>
        );
      })}
    </View>
  );
}

const ShareChartStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingVertical: tokens.SizeSpaceSmall },
  dot: { width: 12, height: 12, borderRadius: 6, marginRight: tokens.SizeSpaceSemiregular },
  paleColor: tokens.ColorBackgroundPressed,
}));
