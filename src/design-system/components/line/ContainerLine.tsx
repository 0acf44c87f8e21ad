import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { DEBOUNCE_TIME, type PressProps } from '../press/Touchable';

export interface ContainerLinePropsType extends PressProps {
  /** For a line that shows and hides something. */
  accessibilityState?: { expanded: boolean };
  verticalSpacing?: 'tiny' | 'xSmall' | 'small' | 'semiRegular' | 'regular';
}

export const ContainerLineStyles = createStyles((tokens) => ({
  container: { flexDirection: 'row' },
  // The colour of a pressed row reaches a little beyond its content, which stays in line with the screen's.
  inside: {
    flex: 1,
    flexDirection: 'row',
    minHeight: 44,
    marginHorizontal: -tokens.SizeSpaceSmall,
    paddingHorizontal: tokens.SizeSpaceSmall,
    borderRadius: tokens.SizeBorderRadiusLarge,
  },
  tiny: { paddingVertical: tokens.SizeSpaceTiny },
  xSmall: { paddingVertical: tokens.SizeSpaceXsmall },
  small: { paddingVertical: tokens.SizeSpaceSmall },
  semiRegular: { paddingVertical: tokens.SizeSpaceSemiregular },
  regular: { paddingVertical: tokens.SizeSpaceRegular },
}));
export type ContainerLineStylesType = ReturnType<typeof ContainerLineStyles>;

/** The row that all lines are made of. */
export function ContainerLine({ verticalSpacing = 'semiRegular', style, testID, ...props }: ContainerLinePropsType) {
  const styles = useStyles(ContainerLineStyles);
  return (
    <View testID={testID ?? 'CONTAINER_LINE_CONTAINER_TEST_ID'} style={[styles.container, style]}>
      <PressArea
        testID="CONTAINER_LINE_CONTAINER_INSIDE_TEST_ID"
        debounceTime={DEBOUNCE_TIME}
        {...props}
        style={[styles.inside, styles[verticalSpacing] ?? styles.semiRegular]}
      />
    </View>
  );
}
