/*
 * Provides the frame of a line: an outer view for placement and an inner PressArea for padding,
 * pressed colour and presses. `style` and `testID` stay on the outer view, and all other props go
 * on to the PressArea, the children among them. The inside is a row, which LineBody relies on
 * because it returns its parts without a view around them.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { DEBOUNCE_TIME, type PressProps } from '../press/Touchable';

export interface ContainerLinePropsType extends PressProps {
  /** For lines that expand and collapse. */
  accessibilityState?: { expanded: boolean };
  /**
   * Space both above and below the content. Each name must also be a key of ContainerLineStyles.
   */
  verticalSpacing?: 'tiny' | 'xSmall' | 'small' | 'semiRegular' | 'regular';
}

/**
 * The negative margin and the padding of `inside` use the same token and cancel out; change them
 * together, or the content moves sideways.
 */
export const ContainerLineStyles = createStyles((tokens) => ({
  container: { flexDirection: 'row' },
  // The pressed colour extends a little beyond the content, so that the content stays aligned with the screen.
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

/** The base of all kinds of lines. */
export function ContainerLine({ verticalSpacing = 'semiRegular', style, testID, ...props }: ContainerLinePropsType) {
  const styles = useStyles(ContainerLineStyles);
  // The debounce time stands before the props, so a caller can replace it. The style stands after
  // them, so the row layout holds. A spacing name unknown at run time falls back to semiRegular.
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
