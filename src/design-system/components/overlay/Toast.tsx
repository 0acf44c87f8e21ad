import { Animated, type PanResponderGestureState, View } from 'react-native';
import { useAlert } from '../../accessibility';
import type { Box } from '../../box';
import { draggable, releaseDrag, useDrag } from '../../overlay/drag';
import { CONSTS, createStyles, getShadowLevelStyle, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';
import { LinkNavigation, type LinkNavigationPropsType } from '../press/LinkNavigation';
import { useBottomBarHeight } from '../screen/bottom-bar';
import { useInsets } from '../screen/insets';
import { Caption } from '../text/Caption';

export interface ToastPropsType extends Pick<Box, 'style'> {
  message?: string;
  position?: 'top' | 'bottom';
  iconName?: string;
  marginVertical?: number;
  marginHorizontal?: number;
  status?: 'success' | 'warning' | 'critical' | (string & {});
  /** Tapping the link also closes the toast. */
  link?: LinkNavigationPropsType;
  /** Puts message and link on one line. Only for short messages. */
  inline?: boolean;
  /** Called when the customer swipes the toast away or taps its link. */
  onLeave(): void;
}

export const ToastStyles = createStyles((tokens) => ({
  toast: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: tokens.SizeSpaceSemiregular,
    minHeight: 52,
    paddingHorizontal: tokens.SizeSpaceRegular,
    paddingVertical: tokens.SizeSpaceSemiregular,
    borderRadius: 16,
    backgroundColor: tokens.ColorBackgroundHighlightHard,
    ...getShadowLevelStyle(tokens, '02'),
  },
  statuses: {
    success: { backgroundColor: tokens.ColorIconSuccess },
    warning: { backgroundColor: tokens.ColorIconWarning },
    critical: { backgroundColor: tokens.ColorTextCritical },
  } as Record<string, object>,
  text: { flex: 1, gap: tokens.SizeSpaceXsmall },
  // The link is close to the message, but still easy to tap.
  link: { marginVertical: -tokens.SizeSpaceSmall },
  color: tokens.ColorTextOnHighlight,
}));
export type ToastStylesType = ReturnType<typeof ToastStyles>;

// Colour alone isn't enough for everybody, so each status has an icon too.
const icons: Record<string, string> = { success: 'ui-success', warning: 'ui-warning', critical: 'interface-alert-diamond' };

const halfWindow = CONSTS.WINDOW_HEIGHT / 2;

/** Moves the toast out of the screen when the customer stops dragging it. Without a gesture it leaves over its own edge. */
export function swipeToastOutOfScreen(
  offset: Animated.Value,
  onEnd: () => void,
  onStart?: () => void,
  gesture: Pick<PanResponderGestureState, 'vy' | 'dy'> = { vy: 1, dy: 1 },
  position?: string,
) {
  const leaves = Math.abs(gesture.vy) >= 0.5 || Math.abs(gesture.dy) >= CONSTS.VERTICAL_SWIPE_THRESHOLD;
  releaseDrag(offset, { leaves, to: position === 'top' ? -halfWindow : halfWindow, onStart, onEnd });
}

export function Toast(toast: ToastPropsType) {
  const { message, position, marginVertical = 16, marginHorizontal = 16, status = '', link, inline, onLeave, style } = toast;
  const iconName = toast.iconName ?? icons[status];
  const styles = useStyles(ToastStyles);
  const insets = useInsets();
  const bottomBar = useBottomBarHeight();
  const alert = useAlert(message);
  const { offset, panHandlers } = useDrag('y', (moved, gesture) =>
    swipeToastOutOfScreen(moved, onLeave, undefined, gesture, position),
  );
  return (
    <Animated.View
      {...panHandlers}
      {...alert}
      style={[
        draggable,
        {
          marginHorizontal,
          marginTop: insets.top + marginVertical,
          // The screen's buttons stay visible.
          marginBottom: Math.max(insets.bottom, bottomBar) + marginVertical,
          transform: [{ translateY: offset }],
        },
      ]}
    >
      <View style={[styles.toast, styles.statuses[status], style]}>
        {iconName && <Icon name={iconName} color={styles.color} />}
        <View style={styles.text} testID={inline ? 'TEXT_BOX_INLINE' : 'TEXT_BOX_STACK'}>
          {message && (
            <Caption testID="DESCRIPTION" color={styles.color}>
              {message}
            </Caption>
          )}
          {link && !(inline && message) && (
            <LinkNavigation
              testID="LINK"
              {...link}
              size="small"
              light
              onPress={() => {
                onLeave();
                link.onPress?.();
              }}
              style={[styles.link, link.style]}
            />
          )}
        </View>
      </View>
    </Animated.View>
  );
}
