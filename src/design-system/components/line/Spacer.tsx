/*
 * Puts `margin` between its children, not around them; the caller's style can override it.
 */
import { View, type ViewProps } from 'react-native';

export function Spacer({ margin, style, ...props }: ViewProps & { margin?: number }) {
  return <View testID="SPACER_MAIN_CONTAINER_TEST_ID" {...props} style={[{ gap: margin }, style]} />;
}
