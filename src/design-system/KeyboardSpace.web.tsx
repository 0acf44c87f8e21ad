import { type KeyboardAvoidingViewProps, View } from 'react-native';
import { create } from 'zustand';

/**
 * A phone's browser lays its keyboard over the page and tells it only what is left to see. It is asked when that changes:
 * asked while a screen is drawn, it would first lay out the whole page.
 */
const useKeyboardHeight = create(() => 0);
const seen = globalThis.visualViewport;
seen?.addEventListener('resize', () => {
  useKeyboardHeight.setState(Math.max(0, Math.round(window.innerHeight - seen.height - seen.offsetTop)), true);
});

export function KeyboardSpace({ style, keyboardVerticalOffset = 0, ...props }: KeyboardAvoidingViewProps) {
  const height = useKeyboardHeight();
  // The browser has counted in what stands above the view; what lies below its content is the caller's to take off.
  const space = Math.max(0, height + Math.min(0, keyboardVerticalOffset));
  return <View style={[style, height > 0 && { paddingBottom: space }]} {...props} />;
}
