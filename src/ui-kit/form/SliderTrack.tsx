/*
 * Draws a track with a thumb and turns touches, keys and screen reader actions into calls to its
 * owner. It keeps no value: dragging reports a place from 0 to 1 through `onMove`, steps go
 * through `onStep`, and the thumb moves only when a new `share` comes back. `onRelease` follows
 * the last move of a gesture, so the owner can tell a finished choice from an intermediate one.
 */
import { useRef, useState } from 'react';
import { PanResponder, Platform, View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';

interface Props {
  /** Position of the thumb, from 0 to 1. */
  share: number;
  onMove(share: number): void;
  onRelease(): void;
  /** Called for a step by keyboard or screen reader. */
  onStep(by: 1 | -1): void;
  label?: string;
  valueText: string;
  disabled?: boolean;
  trackColor?: string;
  thumbColor?: string;
}

/**
 * The track is inset by half of this on both sides, so the thumb's centre can reach both ends
 * without the thumb leaving the area.
 */
const THUMB = 24;

const SliderTrackStyles = createStyles((tokens) => ({
  area: { height: 44, justifyContent: 'center', outlineStyle: 'none' } as object,
  track: { height: 6, marginHorizontal: THUMB / 2, borderRadius: 3, backgroundColor: tokens.ColorSpecificOverlay },
  filled: { height: 6, borderRadius: 3, backgroundColor: tokens.ColorBorderSelected },
  thumb: {
    position: 'absolute',
    top: (6 - THUMB) / 2,
    width: THUMB,
    height: THUMB,
    marginLeft: -THUMB / 2,
    borderRadius: THUMB / 2,
    borderWidth: 3,
    borderColor: tokens.ColorBackgroundNeutralDefault,
    backgroundColor: tokens.ColorBorderSelected,
    boxShadow: `0 1px 4px ${tokens.ColorSpecificBackdrop}`,
  },
  focused: { borderColor: tokens.ColorBackgroundHighlightSoft },
  disabled: { backgroundColor: tokens.ColorIconDisabled },
}));

// Vertical movements still scroll the page.
const dragSideways = { touchAction: 'pan-y', userSelect: 'none', cursor: 'pointer' } as object;

const steps: Record<string, 1 | -1> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1, increment: 1, decrement: -1 };

export function SliderTrack(props: Props) {
  const { share, label, valueText, disabled, trackColor, thumbColor } = props;
  const styles = useStyles(SliderTrackStyles);
  const [focused, setFocused] = useState(false);
  const width = useRef(1);
  const latest = useRef(props);
  latest.current = props;

  // Created once, so a new render during a drag doesn't replace the responder. Its handlers
  // therefore read `latest` instead of the properties of the first render.
  const [responder] = useState(() => {
    let start = 0;
    // Scrolling the page with a finger on the track must not change the value.
    let isDragged = false;
    const follow = (dx: number) => {
      // The centre of the thumb travels over the width minus one thumb. With a width of 324, a
      // touch at 87 that moved 60 to the right gives (87 + 60 - 12) / 300 = 0.45.
      const share = (start + dx - THUMB / 2) / (width.current - THUMB);
      latest.current.onMove(Math.min(1, Math.max(0, share)));
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => !latest.current.disabled,
      onPanResponderGrant(event) {
        start = event.nativeEvent.locationX;
        isDragged = false;
      },
      onPanResponderMove(_event, { dx }) {
        // Stays true once the finger has moved more than 4 sideways, so it can return to the start
        // and still be followed.
        isDragged ||= Math.abs(dx) > 4;
        if (isDragged) follow(dx);
      },
      onPanResponderRelease() {
        // Without a drag this was a tap, and the thumb goes to the tapped place.
        if (!isDragged) follow(0);
        latest.current.onRelease();
      },
      // Another responder, such as a scrolling page, took over. There is something to report only
      // if the value was being dragged.
      onPanResponderTerminate: () => isDragged && latest.current.onRelease(),
    });
  });
  const step = (name: string) => {
    const by = steps[name];
    if (by && !disabled) props.onStep(by);
    // Also true when disabled: the result says whether the key belongs to the slider, and only
    // then is its default action prevented.
    return by !== undefined;
  };
  const keyboard = {
    tabIndex: disabled ? -1 : 0,
    onKeyDown: (event: { key: string; preventDefault(): void }) => step(event.key) && event.preventDefault(),
  };

  const place = `${share * 100}%` as const;
  return (
    <View
      {...responder.panHandlers}
      {...(Platform.OS === 'web' && (keyboard as object))}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      aria-valuetext={valueText}
      accessibilityState={{ disabled }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={(event) => step(event.nativeEvent.actionName)}
      onLayout={(event) => {
        width.current = event.nativeEvent.layout.width;
      }}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={[styles.area, dragSideways]}
    >
      <View pointerEvents="none" style={styles.track}>
        <View
          style={[styles.filled, { width: place }, trackColor && { backgroundColor: trackColor }, disabled && styles.disabled]}
        />
        <View
          style={[
            styles.thumb,
            { left: place },
            thumbColor && { backgroundColor: thumbColor },
            focused && styles.focused,
            disabled && styles.disabled,
          ]}
        />
      </View>
    </View>
  );
}
