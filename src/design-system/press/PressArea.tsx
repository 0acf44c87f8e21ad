import type { Ref } from 'react';
import { Platform, Pressable, type PressableProps, View } from 'react-native';
import { a11y, type Box } from '../box';
import { useTokens } from '../theme';
import { reportClick } from './reportClick';
import { usePress } from './usePress';

export interface PressAreaProps extends Box {
  onPress?(event: any): void;
  onPressIn?(event: any): void;
  onPressOut?(event: any): void;
  disabled?: boolean;
  /** How long further taps are ignored, in milliseconds. 0 accepts every tap. */
  debounceTime?: number;
  /** What a press does, if that can change. After a change, the next tap isn't ignored. */
  purpose?: string;
  feedback?: 'highlight' | 'opacity' | 'none';
  underlayColor?: string;
  hitSlop?: PressableProps['hitSlop'];
  accessibilityState?: PressableProps['accessibilityState'];
  /** For elements that a browser's keyboard reaches with other keys, such as the arrows. */
  skippedByTab?: boolean;
  ref?: Ref<View>;
}

/** The base of everything that can be pressed, in both kits. Without `onPress` it is a plain view. */
export function PressArea(props: PressAreaProps) {
  const { onPress, onPressIn, onPressOut, disabled, debounceTime = 0, feedback = 'highlight', hitSlop, style, ref } = props;
  const tokens = useTokens();
  const press = usePress(
    (event) => {
      reportClick(props);
      return onPress?.(event);
    },
    debounceTime,
    props.purpose,
  );

  if (!onPress && !onPressIn && !onPressOut) {
    return (
      <View ref={ref} {...a11y(props)} style={style}>
        {props.children}
      </View>
    );
  }
  const spoken = a11y({ ...props, accessibilityRole: props.accessibilityRole ?? 'button' });
  const state = disabled ? { ...props.accessibilityState, disabled } : props.accessibilityState;
  // Browsers don't know "selected" for buttons, only "pressed".
  const { selected, ...others } = state ?? {};
  const isPressedIn = Platform.OS === 'web' && spoken.accessibilityRole === 'button' && selected !== undefined;
  const whilePressed = {
    highlight: { backgroundColor: props.underlayColor ?? tokens.ColorBackgroundPressed },
    opacity: { opacity: 0.2 },
    none: undefined,
  }[feedback];
  return (
    <Pressable
      ref={ref}
      {...spoken}
      accessibilityState={isPressedIn ? others : state}
      {...(isPressedIn && { 'aria-pressed': selected })}
      tabIndex={spoken.accessible === false || (props.skippedByTab && Platform.OS === 'web') ? -1 : undefined}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={press}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={({ pressed }) => [style, pressed && whilePressed]}
    >
      {props.children}
    </Pressable>
  );
}
