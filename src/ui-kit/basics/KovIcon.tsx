/*
 * Draws a named glyph as a plain view or, if `onPress` is given, inside a `KovTouchable`. The
 * props choose the glyph, its size and a colour. The selected state also affects the colour, and
 * the owner can change that state through the handle without passing new props.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { Box } from '@/design-system/box';
import { Glyph } from '@/design-system/icons/Glyph';
import { useGlyph } from '@/design-system/icons/useGlyph';
import { useTokens } from '@/design-system/theme';
import { type Held, useHandle } from '../held';
import { KovTouchable } from './KovTouchable';

type Switches = Record<'primary' | 'secondary' | 'terciary' | 'quaternary' | 'selected' | 'chevron', boolean>;

export interface KovIconProps extends Box, Partial<Switches>, Held<{ updateIcon(selected: boolean): void }> {
  name?: string;
  /** Another name for `name`. */
  icon?: string;
  size?: number;
  customColor?: string;
  color?: string;
  onPress?(): void;
}

/** An unknown name draws nothing. Without `onPress`, screen readers only read the icon if it has a label. */
export function KovIcon(props: KovIconProps) {
  const { chevron, size = chevron ? 20 : 24, onPress, style } = props;
  const tokens = useTokens();
  const glyph = useGlyph(props.name ?? props.icon ?? (chevron ? 'chevron' : ''));
  // The prop is only the starting value. After `updateIcon` has set a boolean, later values of
  // `props.selected` are ignored.
  const [selected, setSelected] = useState(props.selected);
  useHandle(props, { updateIcon: setSelected });

  // The first match wins, so a selected icon that is also `primary` gets the selected colour. An
  // explicit `customColor` or `color` overrides this result.
  const role =
    ((selected ?? props.selected) && tokens.ColorIconSelected) ||
    (props.primary && tokens.ColorIconHighlight) ||
    (props.quaternary && tokens.ColorIconDisabled) ||
    ((props.secondary || props.terciary || chevron) && tokens.ColorIconSoft) ||
    tokens.ColorIconHighlight;

  // Only `null` removes the icon. With any other falsy glyph, the box below still reserves its
  // space.
  if (glyph === null) return null;
  const drawing = glyph && <Glyph glyph={glyph} size={size} color={props.customColor ?? props.color ?? role} />;
  // `hitSlop` extends the touch area to 44: a size of 24 adds (44 - 24) / 2 = 10 on each side, and
  // sizes from 44 add 0.
  if (onPress) {
    return (
      <KovTouchable
        {...props}
        type="opacity"
        hitSlop={Math.max(0, (44 - size) / 2)}
        style={[{ minWidth: size, minHeight: size }, style]}
      >
        {drawing}
      </KovTouchable>
    );
  }
  const { accessibilityLabel } = props;
  return (
    <View
      testID={props.testID}
      aria-hidden={!accessibilityLabel}
      accessibilityRole={accessibilityLabel ? 'image' : undefined}
      accessibilityLabel={accessibilityLabel}
      style={[{ minWidth: size, height: size }, style]}
    >
      {drawing}
    </View>
  );
}
