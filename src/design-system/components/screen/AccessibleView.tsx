import { View } from 'react-native';
import { a11y, type Box } from '../../box';

/** Makes screen readers treat its content as a single element. */
export function AccessibleView({ style, children, ...props }: Box) {
  return (
    <View {...a11y({ accessible: true, ...props })} style={style}>
      {children}
    </View>
  );
}
