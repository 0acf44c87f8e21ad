/*
 * Draws a list row with small pairs of description and value under its usual content. TabularLine
 * hands the same props to the container and the body, and adds TabularRows only if there are
 * pairs. TabularRows takes its layout and status colours from the shared LineStyles.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
import { ContainerLine } from './ContainerLine';
import { LineBody } from './LineBody';
import { LineStyles } from './line-styles';
import { getLineTypeData, getLineTypeStatus, type LineValue } from './line-value';
import type { LinePropsType } from './SimpleLine';

export interface TabularLinePropsType extends LinePropsType {
  lines?: { description: string; value: LineValue }[];
}

export const TabularLineStyles = createStyles((tokens) => ({
  row: { marginTop: tokens.SizeSpaceXsmall },
  softColor: tokens.ColorTextSoft,
}));
export type TabularLineStylesType = ReturnType<typeof TabularLineStyles>;

/** A small table, in a line. */
export function TabularRows({ lines }: { lines: { description: string; value: LineValue }[] }) {
  const styles = useStyles(TabularLineStyles);
  const line = useStyles(LineStyles);
  // The position is the key, so two pairs may have the same description. A 'negative' status finds
  // its colour in valueColors; 'default' has no entry there, so the value gets the soft colour.
  return lines.map(({ description, value }, index) => (
    <View key={index} style={[line.pair, styles.row]}>
      <Caption soft style={line.yieldingLeft}>
        {description}
      </Caption>
      <Caption color={line.valueColors[getLineTypeStatus(value)] ?? styles.softColor} style={line.right}>
        {getLineTypeData(value)}
      </Caption>
    </View>
  ));
}

/** A line with a small table of descriptions and values under it. */
export const TabularLine = ({ lines = [], ...props }: TabularLinePropsType) => (
  <ContainerLine {...props}>
    <LineBody {...props} chevron={!!props.onPress}>
      {lines.length > 0 && <TabularRows lines={lines} />}
    </LineBody>
  </ContainerLine>
);
