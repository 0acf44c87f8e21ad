/*
 * Draws an icon, with an optional badge, inside a touch area of fixed size. An outer view takes
 * the caller's style, and the `PressArea` within it takes the remaining props, so positioning the
 * button doesn't disturb the margins of its touch area.
 */
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { Badge } from '../icon/Badge';
import { Icon, type IconPropsType } from '../icon/Icon';
import { DEBOUNCE_TIME, type PressProps } from './Touchable';

/** It has no text, so it needs an `accessibilityLabel`. */
export interface IconButtonPropsType extends PressProps {
  /**
   * `badgeProps` is taken out and drawn by the button itself, not passed on to `Icon`.
   */
  iconProps: IconPropsType;
  size?: 'small' | 'regular' | 'large';
}

/**
 * The touch area stays 44 wide in every size, and only the space it takes up changes: 44 - 2 × 10
 * = 24 for regular, 44 - 2 × 14 = 16 for small and 44 - 2 × 6 = 32 for large.
 */
export const IconButtonStyles = createStyles((tokens) => ({
  // The touch area is larger than the icon, so negative margins compensate for it.
  button: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, margin: -10, borderRadius: 22 },
  small: { margin: -14 },
  large: { margin: -6 },
  container: { alignSelf: 'flex-start' },
  badge: { position: 'absolute', top: 4, right: 0 },
  color: tokens.ColorIconSoft,
}));
export type IconButtonStylesType = ReturnType<typeof IconButtonStyles>;

export function IconButton({ iconProps, size = 'regular', disabled, style, ...props }: IconButtonPropsType) {
  const styles = useStyles(IconButtonStyles);
  // The badge is hidden from screen readers, so a count it shows has to be part of the
  // `accessibilityLabel` too.
  const { badgeProps, ...icon } = iconProps;
  return (
    <View testID="ICON_BUTTON_CONTAINER_TEST_ID" style={[styles.container, style]}>
      <PressArea
        testID="ICON_BUTTON_TOUCHABLE_TEST_ID"
        debounceTime={DEBOUNCE_TIME}
        {...props}
        disabled={disabled}
        style={[styles.button, size !== 'regular' && styles[size]]}
      >
        <Icon size={size} testID="ICON_BUTTON_ICON_TEST_ID" {...icon} color={icon.color ?? styles.color} disabled={disabled} />
        {badgeProps && (
          <View aria-hidden testID="CONTENT_VIEW_BUTTON_WITH_BADGE" style={styles.badge}>
            <Badge testID="BADGE_BUTTON_TEST_ID" {...badgeProps} size="regular" />
          </View>
        )}
      </PressArea>
    </View>
  );
}
