import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
import { ContainerLine } from './ContainerLine';
import { LineBody } from './LineBody';
import { getLineTypeData, getLineTypeStatus, type LineValue } from './line-value';
import type { LinePropsType } from './SimpleLine';

export interface TabularLinePropsType extends LinePropsType {
  lines?: { description: string; value: LineValue }[];
}

export const TabularLineStyles = createStyles((tokens) => ({
  row: { flexDirection: 'row', marginTop: tokens.SizeSpaceXsmall },
  description: { flex: 1, paddingRight: tokens.SizeSpaceXsmall },
  value: { maxWidth: '50%', paddingLeft: tokens.SizeSpaceXsmall, textAlign: 'right' },
  softColor: tokens.ColorTextSoft,
  valueColors: {
    positive: tokens.ColorFinancialValuePositive,
    negative: tokens.ColorFinancialValueNegative,
  } as Record<string, string>,
}));
export type TabularLineStylesType = ReturnType<typeof TabularLineStyles>;

/** A line with a small table of descriptions and values under it. */
export function TabularLine({ lines = [], ...props }: TabularLinePropsType) {
  const styles = useStyles(TabularLineStyles);
  return (
    <ContainerLine {...props}>
      <LineBody {...props} chevron={!!props.onPress}>
        {lines.length > 0 &&
          lines.map(({ description, value }, index) => (
            <View key={index} style={styles.row}>
              <Caption color={styles.softColor} style={styles.description}>
                {description}
              </Caption>
              <Caption color={styles.valueColors[getLineTypeStatus(value)] ?? styles.softColor} style={styles.value}>
                {getLineTypeData(value)}
              </Caption>
            </View>
          ))}
      </LineBody>
    </ContainerLine>
  );
}
