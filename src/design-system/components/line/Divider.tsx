import { View } from 'react-native';
import { a11y, type Box } from '../../box';
import { createStyles, useStyles } from '../../theme';

export interface DividerPropsType extends Box {
  lineColor?: 'default' | 'soft';
  /** False leaves the space alone. */
  showLine?: boolean;
  spaceSize?: 'regular' | 'small' | 'xSmall' | 'tiny';
  pattern?: 'solid' | 'dashed';
  /** Starts the line after what stands before a row's text. */
  indent?: 'icon' | 'image';
  thickness?: 'regular' | 'large';
}

export const DividerStyles = createStyles((tokens) => ({
  regular: { paddingVertical: tokens.SizeSpaceRegular },
  small: { paddingVertical: tokens.SizeSpaceSmall },
  xSmall: { paddingVertical: tokens.SizeSpaceXsmall },
  tiny: { paddingVertical: tokens.SizeSpaceTiny },
  icon: { marginLeft: tokens.SizeSpaceXlarge },
  image: { marginLeft: tokens.SizeSpaceXxlarge },
  thickness: { regular: tokens.SizeBorderWidthRegular, large: tokens.SizeBorderWidthLarge },
  color: { default: tokens.ColorBorderDefault, soft: tokens.ColorBorderSoft },
}));
export type DividerStylesType = ReturnType<typeof DividerStyles>;

export function Divider(props: DividerPropsType) {
  const { lineColor = 'default', showLine = true, spaceSize, pattern = 'solid', indent, thickness = 'regular', style } = props;
  const styles = useStyles(DividerStyles);
  return (
    <View {...a11y(props)} style={[spaceSize && styles[spaceSize], indent && styles[indent], style]}>
      {showLine && (
        <View
          style={{ borderTopWidth: styles.thickness[thickness], borderColor: styles.color[lineColor], borderStyle: pattern }}
        />
      )}
    </View>
  );
}
