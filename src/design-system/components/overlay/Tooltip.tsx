import { useId, useRef, useState } from 'react';
import { View } from 'react-native';
import type { Box } from '../../box';
import { openOverlay } from '../../overlay';
import { PressArea } from '../../press/PressArea';
import { createStyles, getShadowLevelStyle, useStyles } from '../../theme';
import { Caption } from '../text/Caption';
import { type Frame, measureInWindowFromRef } from './measure';

export interface TooltipPropsType extends Box {
  text: string;
}

const MAX_WIDTH = 248;
const POINTER = { width: 20, height: 12 };
const GAP = 16; // between the bubble and the edge of the screen

export const TooltipStyles = createStyles((tokens) => ({
  bubble: {
    position: 'absolute',
    maxWidth: MAX_WIDTH,
    padding: tokens.SizeSpaceSemiregular,
    borderRadius: tokens.SizeBorderRadiusRegular,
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

/** A press on what it wraps shows a text beside it, until the next press anywhere. */
export function Tooltip({ text, children, ...props }: TooltipPropsType) {
  const id = useId();
  const anchor = useRef<View>(null);
  const show = () =>
    measureInWindowFromRef(anchor, (frame) =>
      openOverlay({
        id,
        content: <Bubble anchor={frame} text={text} />,
        position: 'full',
        backdrop: 'clear',
        onBackdrop: 'close',
        onBack: 'close',
      }),
    );
  return (
    <PressArea ref={anchor} testID="TOOLTIP_CHILDREN_BUTTON_TEST_ID" {...props} feedback="none" onPress={show}>
      {children}
    </PressArea>
  );
}

function Bubble({ anchor, text }: { anchor: Frame; text: string }) {
  const styles = useStyles(TooltipStyles);
  const area = useRef<View>(null);
  const [frame, setFrame] = useState<Frame>();

  // The area need not begin at the window's corner.
  const middle = anchor.x + anchor.width / 2 - (frame?.x ?? 0);
  const top = anchor.y - (frame?.y ?? 0);
  const below = top < (frame?.height ?? 0) / 2;
  const edge = below ? { top: top + anchor.height + POINTER.height } : { bottom: (frame?.height ?? 0) - top + POINTER.height };
  const left = Math.max(GAP, Math.min(middle - MAX_WIDTH / 2, (frame?.width ?? 0) - MAX_WIDTH - GAP));
  return (
    <View ref={area} pointerEvents="box-none" style={{ flex: 1 }} onLayout={() => measureInWindowFromRef(area, setFrame)}>
      {frame && (
        <>
          <View
            style={[
              styles.pointer,
              { left: middle - POINTER.width / 2 },
              below
                ? { top: top + anchor.height, borderBottomWidth: POINTER.height, borderBottomColor: styles.surface }
                : { bottom: frame.height - top, borderTopWidth: POINTER.height, borderTopColor: styles.surface },
            ]}
          />
          <View accessibilityRole="alert" testID="TOOLTIP_CONTENT_TEST_ID" style={[styles.bubble, { left }, edge]}>
            <Caption testID="TOOLTIP_LABEL_TEST_ID" color={styles.color}>
              {text}
            </Caption>
          </View>
        </>
      )}
    </View>
  );
}
