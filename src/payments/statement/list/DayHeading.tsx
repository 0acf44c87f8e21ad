import type { Cents } from '@/core/text';
import { Caption } from '@/design-system/components/text/Caption';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { createStyles, useStyles } from '@/design-system/theme';
import { writeOfAccount } from '@/journeys/amounts/of-account';

interface Props {
  title: string;
  /** Balance at the end of the day, in cents. */
  balance?: Cents<string>;
}

/** Keeps "15 de maio" and "terça-feira" on one line. If the balance doesn't fit next to them, it goes below. */
const unbroken = (title: string) => title.replace(/(\d+) (de) (\S+)/i, '$1\u00a0$2\u00a0$3').replace('-', '-\u2060');

export function DayHeading({ title, balance }: Props) {
  const styles = useStyles(DayHeadingStyles);
  const suffix = balance !== undefined && <Caption soft>{`saldo ${writeOfAccount(balance)}`}</Caption>;
  return (
    <SectionHeading size="xSmall" style={styles.heading} suffix={suffix}>
      {unbroken(title)}
    </SectionHeading>
  );
}

export const DayHeadingStyles = createStyles((tokens) => ({
  heading: { marginTop: tokens.SizeSpaceRegular, marginBottom: tokens.SizeSpaceSmall },
}));
