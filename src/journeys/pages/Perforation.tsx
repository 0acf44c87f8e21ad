import { View } from 'react-native';
import { Divider } from '@/design-system/components/line/Divider';
import { createStyles, useStyles } from '@/design-system/theme';

const RADIUS = 9;

/** Where a receipt is torn off: a notch at each edge of the card, and between them a dashed line if both sides have the same colour. */
export function Perforation({ hasLine }: { hasLine?: boolean }) {
  const styles = useStyles(PerforationStyles);
  return (
    <View style={styles.line}>
      {hasLine && <Divider pattern="dashed" thickness="large" />}
      <View style={[styles.notch, { left: -RADIUS }]} />
      <View style={[styles.notch, { right: -RADIUS }]} />
    </View>
  );
}

const PerforationStyles = createStyles((tokens) => ({
  // From edge to edge, although the card has a padding.
  line: {
    justifyContent: 'center',
    height: 0,
    marginHorizontal: -20,
    marginVertical: tokens.SizeSpaceSmall,
    paddingHorizontal: 2 * RADIUS,
  },
  notch: {
    position: 'absolute',
    top: -RADIUS,
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    borderRadius: RADIUS,
    backgroundColor: tokens.ColorBackgroundDefault,
  },
}));
