/*
 * Draws an icon in a tinted circle with an optional caption, all inside one `PressArea`, so that a
 * press on the caption counts too. The theme supplies the colours, and `disabled` reaches the
 * press area, the icon and the caption alike.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, hexToRgba, useStyles } from '../../theme';
import { Icon, type IconPropsType } from '../icon/Icon';
import { Caption } from '../text/Caption';
import { DEBOUNCE_TIME, type PressProps } from './Touchable';

export interface IconActionPropsType extends PressProps {
  /**
   * A `color` given here takes precedence over the theme's icon colour.
   */
  iconProps: IconPropsType;
  /**
   * If it's missing or empty, the gap and the caption are left out.
   */
  label?: string;
  onPressIn?(): void;
  onPressOut?(): void;
}

/**
 * The radius of 28 is half of 56, which makes the circle round. The last three entries are plain
 * colours, because `Icon` and `Caption` take them as props.
 */
export const IconActionStyles = createStyles((tokens) => ({
  container: { alignItems: 'center', minWidth: 64, borderRadius: tokens.SizeBorderRadiusRegular },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: 28,
    backgroundColor: hexToRgba(tokens.ColorIconHighlight, 0.1),
  },
  gap: { height: tokens.SizeSpaceSmall },
  label: { textAlign: 'center' },
  iconColor: tokens.ColorIconHighlight,
  labelColor: tokens.ColorTextDefault,
  disabledLabelColor: tokens.ColorTextDisabled,
}));
export type IconActionStylesType = ReturnType<typeof IconActionStyles>;

/** A round icon button with its label below. */
export function IconAction({ iconProps, label = '', ...props }: IconActionPropsType) {
  const styles = useStyles(IconActionStyles);
  const { disabled } = props;
  // Test ID, debounce time and feedback stand before the spread props, so a caller can replace
  // them. The style stands after them, so a caller's style adds to the container's instead of
  // replacing it.
  return (
    <PressArea
      testID="ICON_ACTION_OUTER_CONTAINER_TEST_ID"
      debounceTime={DEBOUNCE_TIME}
      feedback="opacity"
      {...props}
      style={[styles.container, props.style]}
    >
      <View testID="ICON_ACTION_CIRCLE_CONTAINER_TEST_ID" style={styles.circle}>
        <Icon testID="ICON_ACTION_ICON_TEST_ID" {...iconProps} color={iconProps.color ?? styles.iconColor} disabled={disabled} />
      </View>
      {label ? (
        <>
          <View testID="ICON_ACTION_MARGIN_VIEW_TEST_ID" style={styles.gap} />
          <Caption
            testID="ICON_ACTION_LABEL_TEST_ID"
            color={disabled ? styles.disabledLabelColor : styles.labelColor}
            style={styles.label}
          >
            {label}
          </Caption>
        </>
      ) : null}
    </PressArea>
  );
}
