import { View } from 'react-native';
import { a11y, type Box } from '../../box';

/** One thing to a screen reader, whatever it holds. */
export function AccessibleView({ style, children, ...props }: Box) {
  return (
    <View {...a11y({ accessible: true, ...props })} style={style}>
      {children}
    </View>
  );
}
