import type { Cents } from '@/core/text';
import { CardListStyles } from '@/design-system/components/card/card-list';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { createStyles, useStyles } from '@/design-system/theme';
import { writeOfAccount } from '@/journeys/amounts/of-account';

interface Props {
  title: string;
  /** Balance at the end of the day, in cents. */
  balance?: Cents<string>;
}

/** Keeps "terça-feira" on one line. */
const UNBROKEN_HYPHEN = '-\u2060';

export function DayHeading({ title, balance }: Props) {
  const { heading } = useStyles(CardListStyles);
  const styles = useStyles(DayHeadingStyles);
  const suffix = balance !== undefined && (
    <Caption color={styles.color} style={styles.balance}>{`Saldo do dia\n${writeOfAccount(balance)}`}</Caption>
  );
  return (
    <SectionHeading style={heading} suffix={suffix}>
      {title.replace('-', UNBROKEN_HYPHEN)}
    </SectionHeading>
  );
}

const DayHeadingStyles = createStyles((tokens) => ({ color: tokens.ColorTextSoft, balance: { textAlign: 'right' } }));
