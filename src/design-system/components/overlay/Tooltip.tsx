import { useId, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { AccessibilityUtil } from '@/core/device';
import { useAlert } from '../../accessibility';
import type { Box } from '../../box';
import { closeOverlay, openOverlay } from '../../overlay';
import { PressArea } from '../../press/PressArea';
import { createStyles, getShadowLevelStyle, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
import { type Frame, measureInWindowFromRef } from './measure';

export interface TooltipPropsType extends Box {
  text: string;
  /** How long the text takes to shrink back into its origin, in milliseconds. By default it fades out. */
  zoomOutTime?: number;
}

const MAX_WIDTH = 248;
const POINTER = { width: 20, height: 12 };
const GAP = 16; // minimum distance from the edge of the screen
const CORNER = 14;
const SHORTEST_TIME = 3000;
const READING_TIME = 60; // milliseconds per letter

export const TooltipStyles = createStyles((tokens) => ({
  bubble: {
    position: 'absolute',
    maxWidth: MAX_WIDTH,
    padding: tokens.SizeSpaceSemiregular,
    borderRadius: CORNER,
    backgroundColor: tokens.ColorBackgroundHighlightHard,
    ...getShadowLevelStyle(tokens, '01'),
  },
  pointer: {
    position: 'absolute',
    borderLeftWidth: POINTER.width / 2,
    borderRightWidth: POINTER.width / 2,
    borderColor: 'transparent',
  },
  color: tokens.ColorTextOnHighlight,
  surface: tokens.ColorBackgroundHighlightHard,
}));
export type TooltipStylesType = ReturnType<typeof TooltipStyles>;

/**
 * Tapping its children shows a text next to them. It disappears after the time needed to read it, or with the next tap anywhere.
 */
export function Tooltip({ text, zoomOutTime, children, ...props }: TooltipPropsType) {
  const id = useId();
  const anchor = useRef<View>(null);

  function show(frame: Frame) {
    const time = Math.max(SHORTEST_TIME, text.length * READING_TIME);
    // Reading aloud may take longer, so with a screen reader it stays.
    const timer = AccessibilityUtil.isScreenReaderEnabled() ? undefined : setTimeout(() => closeOverlay(id), time);
    openOverlay({
      id,
      duration: zoomOutTime,
      zoomsOutTo: zoomOutTime ? { x: frame.x + frame.width / 2, y: frame.y + frame.height / 2 } : undefined,
      content: <Bubble anchor={frame} text={text} onPress={() => closeOverlay(id)} />,
      position: 'full',
      backdrop: 'clear',
      onBack: 'close',
      onClosed: () => clearTimeout(timer),
    });
  }

  return (
    <PressArea
      ref={anchor}
      testID="TOOLTIP_CHILDREN_BUTTON_TEST_ID"
      {...props}
      feedback="none"
      onPress={() => measureInWindowFromRef(anchor, show)}
    >
      <View testID="TOOLTIP_CHILDREN_TEST_ID">{children}</View>
    </PressArea>
  );
}

const clamp = (value: number, lowest: number, highest: number) => Math.max(lowest, Math.min(value, highest));

function Bubble({ anchor, text, onPress }: { anchor: Frame; text: string; onPress(): void }) {
  const styles = useStyles(TooltipStyles);
  const alert = useAlert(); // without the text, because phones read it when the overlay gets the focus
  const area = useRef<View>(null);
  const [frame, setFrame] = useState<Frame>();
  const [width, setWidth] = useState(0);
  useLayoutEffect(() => measureInWindowFromRef(area, setFrame), []);

  // The overlay area may not start at the window's top left corner.
  const middle = anchor.x + anchor.width / 2 - (frame?.x ?? 0);
  const top = anchor.y - (frame?.y ?? 0);
  const below = top < (frame?.height ?? 0) / 2;
  const edge = below ? { top: top + anchor.height + POINTER.height } : { bottom: (frame?.height ?? 0) - top + POINTER.height };
  // Before the bubble has been measured, it starts at the left, where it has the full width.
  const left = width ? clamp(middle - width / 2, GAP, (frame?.width ?? 0) - width - GAP) : GAP;
  const pointer = clamp(middle - POINTER.width / 2, left + CORNER, left + width - CORNER - POINTER.width);
  return (
    <View ref={area} testID="TOOLTIP_MODAL_TEST_ID" style={{ flex: 1 }}>
      <Pressable
        testID="TOOLTIP_MODAL_BUTTON_TEST_ID"
        accessible={false}
        tabIndex={-1}
        style={{ flex: 1, cursor: 'auto' }}
        onPress={onPress}
      >
        {frame && (
          <View {...alert} testID="TOOLTIP_ACCESSIBILITY_VIEW_TEST_ID" style={{ flex: 1, opacity: width ? 1 : 0 }}>
            <View
              style={[
                styles.pointer,
                { left: pointer },
                below
                  ? { top: top + anchor.height, borderBottomWidth: POINTER.height, borderBottomColor: styles.surface }
                  : { bottom: frame.height - top, borderTopWidth: POINTER.height, borderTopColor: styles.surface },
              ]}
            />
            <View
              testID="TOOLTIP_CONTAINER_TEST_ID"
              style={[styles.bubble, { left }, edge]}
              onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
            >
              <View testID="TOOLTIP_CONTENT_TEST_ID">
                <Caption testID="TOOLTIP_LABEL_TEST_ID" color={styles.color}>
                  {text}
                </Caption>
              </View>
            </View>
          </View>
        )}
      </Pressable>
    </View>
  );
}
