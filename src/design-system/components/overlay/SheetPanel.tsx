import { type ReactNode, useRef } from 'react';
import { Animated, type PanResponderGestureState, View } from 'react-native';
import { draggable, releaseDrag, useDrag } from '../../overlay/drag';
import { Panel } from '../../overlay/Panel';
import { CONSTS, createStyles, useStyles } from '../../theme';
import { Common } from '../../translations/shared';
import { IconButton } from '../press/IconButton';
import { useInsets } from '../screen/insets';

const SheetPanelStyles = createStyles((tokens) => ({
  panel: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, paddingHorizontal: tokens.SizeSpaceLarge },
  handle: { alignItems: 'center', paddingVertical: tokens.SizeSpaceSemiregular },
  bar: { width: 36, height: 4, borderRadius: 2, backgroundColor: tokens.ColorSpecificOverlay },
  barRoom: { height: 28 },
  close: { position: 'absolute', top: 30, right: 20 },
}));

/**
 * When the customer stops dragging, a sheet that was moved by more than a third of its height closes. Otherwise it moves back.
 */
export function panResponderEndPosition(
  height: number,
  offset: Animated.Value,
  close: () => void,
  gesture?: Pick<PanResponderGestureState, 'dy'>,
) {
  releaseDrag(offset, { leaves: (gesture?.dy ?? 1) >= height / 3, to: CONSTS.WINDOW_HEIGHT, onStart: close });
}

interface Props {
  /** Read aloud when the sheet opens. */
  label?: string;
  /** Allows the customer to close the sheet by dragging it down. */
  onClose?(): void;
  /** What the close button does, by default `onClose`. Without either there is no button. */
  onPressMark?(): void;
  markLabel?: string;
  head?: ReactNode;
  children: ReactNode;
}

/** The panel of every sheet, at the bottom of the screen. */
export function SheetPanel({ label, onClose, onPressMark = onClose, markLabel, head, children }: Props) {
  const styles = useStyles(SheetPanelStyles);
  const insets = useInsets();
  const height = useRef(CONSTS.WINDOW_HEIGHT);
  const { offset, panHandlers } = useDrag('y', (moved, gesture) =>
    panResponderEndPosition(height.current, moved, () => onClose?.(), gesture),
  );
  const down = offset.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' });

  return (
    <Animated.View
      // Part of the screen stays visible, however long the content is.
      style={{ flexShrink: 1, marginTop: insets.top + 32, transform: [{ translateY: down }] }}
      onLayout={(event) => {
        height.current = event.nativeEvent.layout.height;
      }}
    >
      <Panel label={label} style={[styles.panel, { paddingBottom: insets.bottom + 20 }]}>
        {onClose ? (
          <View {...panHandlers} style={draggable}>
            <View style={styles.handle}>
              <View style={styles.bar} />
            </View>
            {head}
          </View>
        ) : (
          <>
            <View style={styles.barRoom} />
            {head}
          </>
        )}
        {children}
        {onPressMark && (
          <IconButton
            iconProps={{ name: 'ui-close' }}
            accessibilityLabel={markLabel ?? Common.default.close}
            onPress={() => onPressMark()}
            style={styles.close}
          />
        )}
      </Panel>
    </Animated.View>
  );
}
