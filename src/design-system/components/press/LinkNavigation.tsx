/*
 * Draws a link as a label with an optional icon. It shows a press by changing the colour of both,
 * so it follows the press in its own state and turns off the feedback of `PressArea`. The label is
 * drawn in sentence case but passed on as written for accessibility.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PressArea } from '../../press/PressArea';
import { createStyles, useStyles } from '../../theme';
import { inSentenceCase } from '../../writing/sentenceCase';
import { Icon } from '../icon/Icon';
import { Label } from '../text/Label';
import { DEBOUNCE_TIME, type PressProps } from './Touchable';

export interface LinkNavigationPropsType extends PressProps {
  /**
   * Also the press area's `purpose`, unless the caller passes another.
   */
  label: string;
  /**
   * Sets the size of the icon and the label, and the gap between them.
   */
  size?: 'small' | 'regular';
  iconName?: string;
  /** The side of the label on which the icon stands. */
  iconAlign?: 'left' | 'right';
  /** For use on the brand colour. */
  light?: boolean;
  /** Read after the label, for labels such as "Ver mais" that don't say what they are about. */
  accessibilityContext?: string;
}

/**
 * The icon always comes first in the content, and `right` reverses the row to move it behind the
 * label. Both colour sets have the same three keys, so one state name works for either.
 */
export const LinkNavigationStyles = createStyles((tokens) => ({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  content: { flexDirection: 'row', alignItems: 'center' },
  right: { flexDirection: 'row-reverse' },
  regular: { gap: tokens.SizeSpaceSmall },
  small: { gap: tokens.SizeSpaceXsmall },
  label: { flexShrink: 1 },
  colors: { default: tokens.ColorLinkDefault, pressed: tokens.ColorLinkPressed, disabled: tokens.ColorTextDisabled },
  lightColors: {
    default: tokens.ColorLinkOnHighlight,
    pressed: tokens.ColorLinkOnHighlightSelected,
    disabled: tokens.ColorTextDisabled,
  },
}));
export type LinkNavigationStylesType = ReturnType<typeof LinkNavigationStyles>;

/** A text that opens something. */
export function LinkNavigation(props: LinkNavigationPropsType) {
  // `props` stays whole and is spread into `PressArea` below, which is how `onPress` and
  // `disabled` get there.
  const { label, size = 'regular', iconName, iconAlign = 'left', light, accessibilityContext, disabled, style } = props;
  const styles = useStyles(LinkNavigationStyles);
  const [isPressed, setIsPressed] = useState(false);
  // Disabled is tested before pressed, so a link that becomes disabled during a press loses its
  // pressed colour at once.
  const color = (light ? styles.lightColors : styles.colors)[disabled ? 'disabled' : isPressed ? 'pressed' : 'default'];
  // What stands after the spread props can't be replaced by them, or the pressed colour would stop
  // working. The filter drops a missing context: "Ver mais" with the context "Faturas" is read as
  // "Ver mais, Faturas", and without one as "Ver mais", with no comma left over.
  return (
    <PressArea
      testID="LINK_NAVIGATION_TOUCHABLE_TEST_ID"
      accessibilityRole="link"
      debounceTime={DEBOUNCE_TIME}
      purpose={label}
      {...props}
      accessibilityLabel={props.accessibilityLabel ?? [label, accessibilityContext].filter(Boolean).join(', ')}
      feedback="none"
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      style={[styles.link, style]}
    >
      <View
        testID="LINK_NAVIGATION_CONTENT_CONTAINER_TEST_ID"
        style={[styles.content, styles[size], iconAlign === 'right' && styles.right]}
      >
        {iconName && <Icon testID="LINK_NAVIGATION_ICON_TEST_ID" name={iconName} size={size} color={color} />}
        <Label testID="LINK_NAVIGATION_LABEL_TEST_ID" size={size} color={color} style={styles.label}>
          {inSentenceCase(label)}
        </Label>
      </View>
    </PressArea>
  );
}
