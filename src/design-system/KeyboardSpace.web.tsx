import { type KeyboardAvoidingViewProps, View } from 'react-native';
import { create } from 'zustand';

/**
 * On a phone, a browser's keyboard covers the page, and only `visualViewport` tells how much is left. We read it when it changes,
 * because reading it while a screen is drawn would force the browser to lay out the whole page.
 */
const useKeyboardHeight = create(() => 0);
const seen = globalThis.visualViewport;
seen?.addEventListener('resize', () => {
  useKeyboardHeight.setState(Math.max(0, Math.round(window.innerHeight - seen.height - seen.offsetTop)), true);
});

export function KeyboardSpace({ style, keyboardVerticalOffset = 0, ...props }: KeyboardAvoidingViewProps) {
  const height = useKeyboardHeight();
  // The browser's height already counts what is above this view. What is below it, the caller gives as a negative offset.
  const space = Math.max(0, height + Math.min(0, keyboardVerticalOffset));
  return <View style={[style, height > 0 && { paddingBottom: space }]} {...props} />;
}
