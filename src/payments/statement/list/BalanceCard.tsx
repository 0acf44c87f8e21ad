import { View } from 'react-native';
import type { Cents } from '@/core/text';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { writeOfAccount } from '@/journeys/amounts/of-account';

interface Props {
  label: string;
  /** Undefined if the bank hasn't sent a balance. */
  cents?: Cents<string>;
  note?: string;
  /** Leaves out the card's own margin, because the screen already separates its children. */
  isInScreen?: boolean;
}

/** The large balance above a statement. */
export function BalanceCard({ label, cents, note, isInScreen }: Props) {
  const styles = useStyles(BalanceCardStyles);
  return (
    <View style={!isInScreen && styles.card}>
      <Card contentStyle={styles.content}>
        <Caption color={styles.soft}>{label}</Caption>
        <Title size="display" testID="statement-balance">
          {cents === undefined ? '-' : writeOfAccount(cents)}
        </Title>
        {note ? <Caption color={styles.soft}>{note}</Caption> : null}
      </Card>
    </View>
  );
}

const BalanceCardStyles = createStyles((tokens) => ({
  card: { marginTop: tokens.SizeSpaceRegular },
  content: { gap: tokens.SizeSpaceXsmall },
  soft: tokens.ColorTextSoft,
}));
