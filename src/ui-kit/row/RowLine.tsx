import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A label and, at its right, a value. On a small phone a value that leaves the label less than a word goes below it. */
export function RowLine({ label, value }: { label: ReactNode; value?: ReactNode }) {
  return (
    <View style={styles.line}>
      <View style={styles.label}>{label}</View>
      <View style={styles.value}>{value}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  label: { flexGrow: 1, flexShrink: 1, flexBasis: 84 },
  value: { flexShrink: 1, maxWidth: '60%', marginLeft: 'auto', alignItems: 'flex-end' },
});
