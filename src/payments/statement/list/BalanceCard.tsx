import type { ReactNode } from 'react';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { writeReais } from '@/journeys/amounts/amounts';

interface Props {
  label: string;
  /** Absent: the bank has told none. */
  cents?: number;
  note?: string;
  children?: ReactNode;
}

/** The one large amount above a statement. */
export function BalanceCard({ label, cents, note, children }: Props) {
  const styles = useStyles(BalanceCardStyles);
  return (
    <Card style={styles.card} contentStyle={styles.content}>
      <Caption color={styles.soft}>{label}</Caption>
      <Title size="display" testID="statement-balance">
        {cents === undefined ? '-' : writeReais(cents)}
      </Title>
      {note ? <Caption color={styles.soft}>{note}</Caption> : null}
      {children}
    </Card>
  );
}

const BalanceCardStyles = createStyles((tokens) => ({
  card: { marginTop: tokens.SizeSpaceRegular },
  content: { gap: tokens.SizeSpaceXsmall },
  soft: tokens.ColorTextSoft,
}));
