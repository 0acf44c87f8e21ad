/*
 * Draws a horizontal line with optional space around it, or only the space. Divider picks
 * thickness and colour from the theme and passes them either to a plain view or to Dashes. Dashes
 * fills the width with small views and cuts off what doesn't fit.
 */
import { View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { useSafeFrame } from '../screen/insets';

export interface DividerPropsType extends Box {
  lineColor?: 'default' | 'soft';
  /** If false, there is only the space. */
  showLine?: boolean;
  /**
   * Padding above and below the line. Without it the divider is only as high as the line.
   */
  spaceSize?: 'regular' | 'small' | 'xSmall' | 'tiny';
  pattern?: 'solid' | 'dashed';
  /** Starts the line where the row's text starts, after its icon or image. */
  indent?: 'icon' | 'image';
  thickness?: 'regular' | 'large';
}

/**
 * The icon's indent includes SizeSpaceRegular, the margin that LineBody puts after its icon, so
 * change both together. `thickness` and `color` are tables of values, not styles.
 */
export const DividerStyles = createStyles((tokens) => ({
  regular: { paddingVertical: tokens.SizeSpaceRegular },
  small: { paddingVertical: tokens.SizeSpaceSmall },
  xSmall: { paddingVertical: tokens.SizeSpaceXsmall },
  tiny: { paddingVertical: tokens.SizeSpaceTiny },
  icon: { marginLeft: 22 + tokens.SizeSpaceRegular },
  image: { marginLeft: tokens.SizeSpaceXxlarge },
  thickness: { regular: tokens.SizeBorderWidthRegular, large: tokens.SizeBorderWidthLarge },
  color: { default: tokens.ColorBorderDefault, soft: tokens.ColorBorderSoft },
}));
export type DividerStylesType = ReturnType<typeof DividerStyles>;

export function Divider(props: DividerPropsType) {
  const { lineColor = 'default', showLine = true, spaceSize, pattern = 'solid', indent, thickness = 'regular', style } = props;
  const styles = useStyles(DividerStyles);
  // The keys match the props of Dashes as well as the style of a view, so one object serves both
  // patterns.
  const line = { height: styles.thickness[thickness], backgroundColor: styles.color[lineColor] };
  return (
    <View {...a11y(props)} style={[spaceSize && styles[spaceSize], indent && styles[indent], style]}>
      {showLine && (pattern === 'dashed' ? <Dashes {...line} /> : <View style={line} />)}
    </View>
  );
}

/**
 * One dash and one gap take 10 units together, which sets the number of dashes below.
 */
const DASH = 6;
const GAP = 4;

/** Drawn with views, because phones can't draw a dashed border on only one side. */
function Dashes({ height, backgroundColor }: { height: number; backgroundColor: string }) {
  // Only dashed dividers read the frame. Its width stands in for the divider's own, which isn't
  // known while rendering.
  const { width } = useSafeFrame();
  // Rounding up covers the whole width: 375 / 10 gives 38 dashes, which take 38 * 6 + 37 * 4 =
  // 376. The row hides the surplus, and flexShrink 0 keeps the dashes from being squeezed to fit.
  return (
    <View style={{ flexDirection: 'row', gap: GAP, height, overflow: 'hidden' }}>
      {Array.from({ length: Math.ceil(width / (DASH + GAP)) }, (_, index) => (
        <View key={index} style={{ width: DASH, flexShrink: 0, backgroundColor }} />
      ))}
    </View>
  );
}
