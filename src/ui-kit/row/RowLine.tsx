import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { useStyles } from '@/design-system/theme';

/** A label with its value at the right. On small phones the value moves below the label if there isn't enough space. */
export function RowLine({ label, value }: { label: ReactNode; value?: ReactNode }) {
  const styles = useStyles(LineStyles);
  return (
    <View style={styles.pair}>
      <View style={styles.yieldingLeft}>{label}</View>
      {value ? <View style={styles.right}>{value}</View> : null}
    </View>
  );
}
