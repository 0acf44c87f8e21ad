import { Animated, type PanResponderGestureState, View } from 'react-native';
import type { Box } from '../../box';
import { draggable, releaseDrag, useDrag } from '../../overlay/drag';
import { CONSTS, createStyles, getShadowLevelStyle, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';
import { LinkNavigation, type LinkNavigationPropsType } from '../press/LinkNavigation';
import { useInsets } from '../screen/insets';
import { Caption } from '../text/Caption';

export interface ToastPropsType extends Pick<Box, 'style'> {
  message?: string;
  position?: 'top' | 'bottom';
  iconName?: string;
  marginVertical?: number;
  marginHorizontal?: number;
  status?: 'success' | 'warning' | 'critical' | (string & {});
  /** Closes the toast, for what it offers is taken. */
  link?: LinkNavigationPropsType;
  /** Message and link stand on one line; there is room for the message alone. */
  inline?: boolean;
  /** The customer has flicked it away or taken its link. */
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
  // It stands close to its message, and is still easy to touch.
  link: { marginVertical: -tokens.SizeSpaceSmall },
  color: tokens.ColorTextOnHighlight,
}));
export type ToastStylesType = ReturnType<typeof ToastStyles>;

// A colour never says something alone.
const icons: Record<string, string> = { success: 'ui-success', warning: 'ui-warning', critical: 'interface-alert-diamond' };

const halfWindow = CONSTS.WINDOW_HEIGHT / 2;

/** The customer lets go of a dragged toast. Without a gesture it always leaves, and always over its own edge. */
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
  const { offset, panHandlers } = useDrag('y', (moved, gesture) =>
    swipeToastOutOfScreen(moved, onLeave, undefined, gesture, position),
  );
  return (
    <Animated.View
      {...panHandlers}
      accessibilityRole="alert"
      style={[
        draggable,
        {
          marginHorizontal,
          marginTop: insets.top + marginVertical,
          marginBottom: insets.bottom + marginVertical,
          transform: [{ translateY: offset }],
        },
      ]}
    >
      <View style={[styles.toast, styles.statuses[status], style]}>
        {iconName && <Icon name={iconName} color={styles.color} />}
        <View style={styles.text} testID={inline ? 'TEXT_BOX_INLINE' : 'TEXT_BOX_STACK'}>
          {message && <Caption color={styles.color}>{message}</Caption>}
          {link && !(inline && message) && (
            <LinkNavigation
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
