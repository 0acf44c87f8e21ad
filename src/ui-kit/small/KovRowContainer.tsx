import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';

/** Lays its children side by side in all the room that it gets. */
export const KovRowContainer = ({ children, style, ...props }: Box) => (
  <View {...a11y(props)} style={[{ flex: 1, flexDirection: 'row' }, style]}>
    {children}
  </View>
);
