import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useStyles } from '../../theme';
import { Divider } from '../line/Divider';
import { CardListStyles, InCard } from './card-list';

/** One row of a long list. The first and the last of the `count` rows draw the card's round corners. */
export function CardListRow({ index, count, children }: { index: number; count: number; children: ReactNode }) {
  const styles = useStyles(CardListStyles);
  return (
    <View style={[styles.row, index === 0 && styles.first, index === count - 1 && styles.last]}>
      {index > 0 && <Divider />}
      <InCard value={true}>{children}</InCard>
    </View>
  );
}
