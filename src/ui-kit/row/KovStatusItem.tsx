import { View } from 'react-native';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovSimpleItem, type SimpleItemProps } from './KovSimpleItem';

const KovStatusItemStyles = createStyles((tokens) => ({
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4, backgroundColor: tokens.ColorBorderPrimary },
  colours: {
    red: { backgroundColor: tokens.ColorIconCritical },
    yellow: { backgroundColor: tokens.ColorBackgroundEmphasisDefault },
    green: { backgroundColor: tokens.ColorIconSuccess },
  } as Record<string, { backgroundColor: string }>,
}));

/** A row with a coloured edge at the left that shows its status. */
export function KovStatusItem({ status, ...props }: SimpleItemProps & { status?: 'red' | 'yellow' | 'green' | (string & {}) }) {
  const styles = useStyles(KovStatusItemStyles);
  return (
    <View>
      <KovSimpleItem {...props} />
      {status && <View style={[styles.bar, styles.colours[status]]} />}
    </View>
  );
}
