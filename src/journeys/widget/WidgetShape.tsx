/*
 * Placeholder of three grey bars of different widths that stands for text still loading, and is
 * announced to screen readers as progress.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';

export function WidgetShape() {
  const styles = useStyles(WidgetShapeStyles);
  return (
    <View role="progressbar" accessibilityLabel="Carregando" style={styles.shape}>
      <View style={[styles.line, { width: '70%' }]} />
      <View style={styles.line} />
      <View style={[styles.line, { width: '85%' }]} />
    </View>
  );
}

/**
 * The radius is half the height, 7 of 14, which rounds the ends fully.
 */
const WidgetShapeStyles = createStyles((tokens) => ({
  shape: { gap: tokens.SizeSpaceRegular, paddingVertical: tokens.SizeSpaceRegular },
  line: { height: 14, borderRadius: 7, backgroundColor: tokens.ColorBackgroundLoading },
}));
