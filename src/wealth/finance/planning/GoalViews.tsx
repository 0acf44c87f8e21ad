/*
 * Draws the progress of a budget goal in two forms: a card for the top of a step and a row for
 * lists. Both take a `PlanningInfo` whose texts, percentage and `isOver` flag are already worked
 * out, so nothing is calculated or formatted here and the two forms agree for the same figures.
 */
import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import { Card } from '@/design-system/components/card/Card';
import { Caption } from '@/design-system/components/text/Caption';
import { Label } from '@/design-system/components/text/Label';
import { Title } from '@/design-system/components/text/Title';
import { createStyles, useStyles } from '@/design-system/theme';
import { BarRow } from '../breakdown/BarRow';
import { ShareBar } from '../breakdown/ShareBar';
import type { PlanningInfo } from './figures';

/** Shown at the top of a step: the state of the whole budget, of a category or of a subcategory. */
export function GoalSummary({ name, info, children }: { name: string; info: PlanningInfo; children?: ReactNode }) {
  // `critical` is a plain colour rather than a style object, which is why it can be passed to
  // `color` below.
  const styles = useStyles(GoalSummaryStyles);
  return (
    <Card contentStyle={styles.card}>
      <Caption soft>{name}</Caption>
      <Title size="small">{info.subtitle}</Title>
      <ShareBar percent={info.percent} isOver={info.isOver} />
      <View style={styles.line}>
        <Caption soft>{info.goal}</Caption>
        <Label size="small" color={info.isOver ? styles.critical : undefined}>
          {info.rightValue}
        </Label>
      </View>
      {children}
    </Card>
  );
}

/**
 * Callers supply only what identifies the row. The figures have to come through `info`.
 */
type RowProps = Pick<ComponentProps<typeof BarRow>, 'label' | 'look' | 'onPress'> & { info: PlanningInfo };

/**
 * The spread comes first, so the values taken from `info` would win over any of the same name in
 * `row`.
 */
export const GoalRow = ({ info, ...row }: RowProps) => (
  <BarRow
    {...row}
    hasGoal
    amount={info.amountSpent}
    percent={info.percent}
    left={info.goal}
    right={info.rightValue}
    isOver={info.isOver}
  />
);

const GoalSummaryStyles = createStyles((tokens) => ({
  card: { gap: tokens.SizeSpaceSmall },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: tokens.SizeSpaceSmall },
  critical: tokens.ColorTextCritical,
}));
