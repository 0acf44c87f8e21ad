import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';

/** Arranges its children in a row that fills the available space. */
export const KovRowContainer = ({ children, style, ...props }: Box) => (
  <View {...a11y(props)} style={[{ flex: 1, flexDirection: 'row' }, style]}>
    {children}
  </View>
);
