import { useEffect, useState } from 'react';
import { type KeyboardAvoidingViewProps, View } from 'react-native';

function keyboardHeight() {
  const seen = window.visualViewport;
  return seen ? Math.max(0, Math.round(window.innerHeight - seen.height - seen.offsetTop)) : 0;
}

/** A phone's browser lays its keyboard over the page and tells it only what is left to see. */
export function KeyboardSpace({ style, keyboardVerticalOffset = 0, ...props }: KeyboardAvoidingViewProps) {
  const [height, setHeight] = useState(keyboardHeight);
  useEffect(() => {
    const measure = () => setHeight(keyboardHeight());
    window.visualViewport?.addEventListener('resize', measure);
    return () => window.visualViewport?.removeEventListener('resize', measure);
  }, []);
  // The browser has counted in what stands above the view; what lies below its content is the caller's to take off.
  const space = Math.max(0, height + Math.min(0, keyboardVerticalOffset));
  return <View style={[style, height > 0 && { paddingBottom: space }]} {...props} />;
}
