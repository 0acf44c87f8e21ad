/*
 * Draws a narrow column with an icon or a dot at the top and a line that fills the height left
 * below it. The column is hidden from screen readers, so the step's own text has to say
 * everything.
 */
import { View } from 'react-native';
import type { Box } from '../../box';
import { createStyles, useStyles } from '../../theme';
import { Icon } from '../icon/Icon';

interface VerticalLineProps extends Pick<Box, 'style' | 'testID'> {
  iconName?: string;
  isLast?: boolean;
}

const DOT_SIZE = 12;

/**
 * The margin makes the dot fill a square of SizeIconRegular: if that were 24, (24 - 12) / 2 would
 * leave 6 on each side. The line then starts where it would below an icon of that size.
 */
export const VerticalLineStyles = createStyles((tokens) => ({
  container: { alignItems: 'center', width: tokens.SizeIconRegular },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    margin: (tokens.SizeIconRegular - DOT_SIZE) / 2,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: tokens.ColorIconHighlight,
  },
  line: { flex: 1, width: tokens.SizeBorderWidthLarge, backgroundColor: tokens.ColorBorderDefault },
  iconColor: tokens.ColorIconHighlight,
}));
export type VerticalLineStylesType = ReturnType<typeof VerticalLineStyles>;

/** The line that connects the steps of a timeline. An icon can replace the dot. */
export function VerticalLine({ iconName, isLast, style, testID }: VerticalLineProps) {
  const styles = useStyles(VerticalLineStyles);
  return (
    <View aria-hidden testID={testID ?? 'VERTICAL_LINE_CONTAINER_TEST_ID'} style={[styles.container, style]}>
      {iconName ? (
        <Icon name={iconName} color={styles.iconColor} testID="VERTICAL_LINE_ICON_TEST_ID" />
      ) : (
        <View testID="VERTICAL_LINE_DOT_TEST_ID" style={styles.dot} />
      )}
      {!isLast && <View testID="VERTICAL_LINE_LINE_TEST_ID" style={styles.line} />}
    </View>
  );
}
