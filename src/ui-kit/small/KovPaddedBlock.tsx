/*
 * Pads its children at the sides; the caller's `style` comes last and overrides the defaults.
 */
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';

export const KovPaddedBlock = ({ children, style, ...props }: Box) => (
  <View {...a11y(props)} style={[{ flexShrink: 0, marginTop: 5, paddingHorizontal: 24, borderWidth: 0 }, style]}>
    {children}
  </View>
);
