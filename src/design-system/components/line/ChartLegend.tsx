import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { SimpleLine } from './SimpleLine';

export interface ChartLegendPropsType {
  data: {
    fundName: string;
    /** The share of the whole, as it is to be read. */
    percent: string | number;
    value?: string | number;
    /** Of its part of the chart. */
    hexColor?: string;
  }[];
}

const ChartLegendStyles = createStyles((tokens) => ({
  item: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  dot: { width: 12, height: 12, borderRadius: 6 },
  line: { flex: 1 },
}));

/** What the parts of a chart are, one under the other. */
export function ChartLegend({ data }: ChartLegendPropsType) {
  const styles = useStyles(ChartLegendStyles);
  return (
    <View>
      {data.map(({ fundName, percent, value, hexColor }, index) => (
        <View key={index} role="group" aria-label={`Item descritivo do gráfico, index ${index}`} style={styles.item}>
          {hexColor && <View style={[styles.dot, { backgroundColor: hexColor }]} />}
          <SimpleLine
            label={fundName}
            description={value === undefined ? undefined : String(value)}
            value={percent}
            style={styles.line}
          />
        </View>
      ))}
    </View>
  );
}
