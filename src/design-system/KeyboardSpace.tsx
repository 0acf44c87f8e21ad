import { useState } from 'react';
import { Keyboard, type KeyboardAvoidingViewProps, Platform, View } from 'react-native';
import { create } from 'zustand';

/**
 * Where the phone's keyboard begins. React Native's own view only notices a keyboard that opens later. But when a screen with a
 * password follows one with an amount, the keyboard often stays open, and Android doesn't report it again.
 */
const useKeyboardTop = create(() => Number.POSITIVE_INFINITY);

// Only iPhones report it before the keyboard moves.
const [opens, closes] =
  Platform.OS === 'ios' ? (['keyboardWillShow', 'keyboardWillHide'] as const) : (['keyboardDidShow', 'keyboardDidHide'] as const);
Keyboard.addListener(opens, (event) => {
  // iPhones with reduced motion report 0 for a keyboard that isn't there.
  const top = event.endCoordinates.screenY || Number.POSITIVE_INFINITY;
  if (top === useKeyboardTop.getState()) return;
  Keyboard.scheduleLayoutAnimation(event);
  useKeyboardTop.setState(top, true);
});
Keyboard.addListener(closes, () => useKeyboardTop.setState(Number.POSITIVE_INFINITY, true));

/** Keeps its content above the phone's keyboard. It must begin at the top of the screen, or name the distance as its offset. */
export function KeyboardSpace({ keyboardVerticalOffset = 0, style, ...props }: KeyboardAvoidingViewProps) {
  const top = useKeyboardTop();
  const [end, setEnd] = useState(0);
  const covered = end + keyboardVerticalOffset - top;
  return (
    <View
      {...props}
      onLayout={({ nativeEvent: { layout } }) => setEnd(layout.y + layout.height)}
      style={[style, covered > 0 && { paddingBottom: covered }]}
    />
  );
}
