/*
 * Lists the months a customer can choose from, one card per year, and reports the one that is
 * tapped. `yearsOf` keeps the order of `periods`, so the newest year comes first, and
 * `fromJanuary` only turns the months within each card around. `PeriodGrid` gets just ids and
 * short names, so the tapped id is looked up again among that year's months.
 */
import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { PeriodGrid } from '@/design-system/components/calendar/PeriodGrid';
import { Card } from '@/design-system/components/card/Card';
import { ScreenContainerStyles } from '@/design-system/components/screen/ScreenContainer';
import { SectionHeading } from '@/design-system/components/text/SectionHeading';
import { useStyles } from '@/design-system/theme';
import { type MonthPeriod, monthName, yearsOf } from './periods';

export interface YearGridLook {
  title?: string;
  /** Sorts the months of a year from January on. */
  fromJanuary?: boolean;
}

interface Props extends YearGridLook {
  /** Newest first. */
  periods: MonthPeriod[];
  /**
   * Gets the very object from `periods`, not a copy, since `useMonths` and `mustLoad` compare
   * periods by identity.
   */
  onChoose(period: MonthPeriod): void;
}

/** A grid of all months, with a card for each year. */
export function YearGrid({ periods, title, fromJanuary, onChoose }: Props) {
  const styles = useStyles(ScreenContainerStyles);
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      style={styles.fill}
      contentContainerStyle={styles.content}
    >
      {title ? <SectionHeading>{title}</SectionHeading> : null}
      {yearsOf(periods).map(({ year, months }) => (
        <Fragment key={year}>
          <SectionHeading>{year}</SectionHeading>
          <Card contentStyle={tight}>
            <PeriodGrid
              columns={4}
              periods={(fromJanuary ? [...months].reverse() : months).map((each) => ({ id: each.id, label: monthName(each) }))}
              onSelect={(id) => onChoose(months.find((each) => each.id === id) as MonthPeriod)}
            />
          </Card>
        </Fragment>
      ))}
    </ScrollView>
  );
}

const tight = { paddingVertical: 8, paddingHorizontal: 8 };
