/*
 * Lists the parts of a chart, each as a coloured dot beside a SimpleLine. The percentage takes the
 * place of the line's value at the end, while `value` becomes the description below the name.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { SimpleLine } from './SimpleLine';

export interface ChartLegendPropsType {
  data: {
    fundName: string;
    /** Already formatted, as it should be read. */
    percent: string | number;
    /**
     * The number 0 is shown, because it is turned into the text "0" first; as a number, LineBody
     * would treat it as no description. An empty text is left out.
     */
    value?: string | number;
    /** Colour of this part in the chart. */
    hexColor?: string;
  }[];
}

const ChartLegendStyles = createStyles((tokens) => ({
  item: { flexDirection: 'row', alignItems: 'center', gap: tokens.SizeSpaceSmall },
  dot: { width: 12, height: 12, borderRadius: 6 },
  line: { flex: 1 },
}));

/** Explains the colours of a chart. */
export function ChartLegend({ data }: ChartLegendPropsType) {
  const styles = useStyles(ChartLegendStyles);
  // The position serves as the key, so two parts may have the same name. A part without hexColor
  // has no dot and no gap for one, so its name starts further left. The line takes up the rest of
  // the row.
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
