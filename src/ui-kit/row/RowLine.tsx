import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LineStyles } from '@/design-system/components/line/line-styles';
import { useStyles } from '@/design-system/theme';

/** A label and, at its right, a value. On a small phone a value that leaves the label less than a word goes below it. */
export function RowLine({ label, value }: { label: ReactNode; value?: ReactNode }) {
  const styles = useStyles(LineStyles);
  return (
    <View style={styles.pair}>
      <View style={styles.yieldingLeft}>{label}</View>
      {value ? <View style={styles.right}>{value}</View> : null}
    </View>
  );
}
