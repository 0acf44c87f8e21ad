import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

function keyboardHeight() {
  const seen = window.visualViewport;
  return seen ? Math.max(0, Math.round(window.innerHeight - seen.height - seen.offsetTop)) : 0;
}

/** A phone's browser lays its keyboard over the page and tells it only what is left to see. */
export function KeyboardSpace({ style, ...props }: ViewProps) {
  const [height, setHeight] = useState(keyboardHeight);
  useEffect(() => {
    const measure = () => setHeight(keyboardHeight());
    window.visualViewport?.addEventListener('resize', measure);
    return () => window.visualViewport?.removeEventListener('resize', measure);
  }, []);
  return <View style={[style, height > 0 && { paddingBottom: height }]} {...props} />;
}
