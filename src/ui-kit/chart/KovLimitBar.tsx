/*
 * Puts a progress bar above two columns, with the used amount on the left and the remaining one on
 * the right. The whole limit is the sum of both, so 250 used and 750 available fill a quarter of
 * the bar. The amounts are passed on as numbers, and KovBalance writes them as text.
 */
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { createStyles, useStyles } from '@/design-system/theme';
import { KovText } from '../basics/KovText';
import { KovBalance } from './KovBalance';
import { KovProgressBar } from './KovProgressBar';

export interface KovLimitBarProps extends Box {
  /** What is left of the limit, not the whole limit. */
  availableValue: number;
  usedValue: number;
  availableLabel?: string;
  usedLabel?: string;
}

/**
 * Both columns take an equal part of the row, however long their amounts are. The right style only
 * aligns the text inside its column.
 */
const KovLimitBarStyles = createStyles((tokens) => ({
  values: { flexDirection: 'row', gap: tokens.SizeSpaceSemiregular },
  value: { flex: 1 },
  bar: { gap: tokens.SizeSpaceSmall },
  right: { textAlign: 'right' },
}));

/** Shows how much of a limit has been used. */
export function KovLimitBar(props: KovLimitBarProps) {
  // The used label is both the heading of the left column and the accessibility label of the bar,
  // so a text passed here must make sense for both.
  const { availableValue, usedValue, availableLabel = 'Disponível', usedLabel = 'Utilizado', style } = props;
  const styles = useStyles(KovLimitBarStyles);
  return (
    <View {...a11y(props)} style={[styles.bar, style]}>
      <KovProgressBar accessibilityLabel={usedLabel} value={usedValue} maxValue={usedValue + availableValue} />
      <View style={styles.values}>
        <View style={styles.value}>
          <KovText small secondaryText>
            {usedLabel}
          </KovText>
          <KovBalance showDollar small>
            {usedValue}
          </KovBalance>
        </View>
        <View style={styles.value}>
          <KovText small secondaryText style={styles.right}>
            {availableLabel}
          </KovText>
          <KovBalance showDollar small style={styles.right}>
            {availableValue}
          </KovBalance>
        </View>
      </View>
    </View>
  );
}
