/*
 * Lets the customer pick the period of a finance screen, either from a carousel of months or as a
 * range of days from the calendar. It holds no state of its own: the selection comes in through
 * `choice`, and each control reports back through `choose`, which makes `usePeriod` work out the
 * next `choice`. A custom range replaces the carousel until its tag is removed.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { today } from '@/design-system/calendar/months';
import { openCalendar } from '@/design-system/components/calendar/openCalendar';
import { LinkNavigation } from '@/design-system/components/press/LinkNavigation';
import { Tag } from '@/design-system/components/tag/Tag';
import { Caption } from '@/design-system/components/text/Caption';
import { createStyles, useStyles } from '@/design-system/theme';
import { PeriodCarousel } from '@/journeys/periods/PeriodCarousel';
import { periodTitle, rangeTitle } from './period';
import type { PeriodChoice, PeriodRules } from './usePeriod';

/** The months, and the dates of the selected one. */
export function PeriodBars({ choice, rules }: { choice: PeriodChoice; rules: PeriodRules }) {
  const styles = useStyles(PeriodBarsStyles);
  // `chosen` is the full selection and finds the month in the carousel. `period` is the part
  // shown, which can end today although the chosen month runs on, so the label and the calendar
  // use that one.
  const { months, chosen, period, choose } = choice;
  const items = useMemo(() => months.map((month) => periodTitle(month)), [months]);
  const { label, accessibilityLabel } = rangeTitle(period);
  // Only the visible text is put in lower case. A range of one day gives a single date, such as
  // "05/mar".
  const range = label.toLowerCase(); // "05/mar a 06/mar"

  // The calendar starts at the oldest month on offer. Without `ahead` it stops today, even if the
  // current month ends later.
  const chooseRange = () =>
    openCalendar({
      title: 'Escolha o período',
      kind: 'range',
      initialSelection: { initialDate: period.firstDay, finalDate: period.lastDay },
      minDate: months[0].firstDay,
      maxDate: rules.ahead ? months[months.length - 1].lastDay : today(),
      // `isCustom` makes `usePeriod` keep these dates as they are instead of looking for a month
      // that begins on the first one.
      onConfirm: ({ initialDate, finalDate }) => choose({ firstDay: initialDate, lastDay: finalDate, isCustom: true }),
    });

  return (
    <>
      {!chosen.isCustom && (
        <PeriodCarousel
          items={items}
          selectedItemIndex={months.findIndex(({ firstDay }) => firstDay === chosen.firstDay)}
          onSelect={(index) => choose({ ...months[index], isCustom: false })}
        />
      )}
      {rules.hasRange && (
        <View style={styles.range}>
          {chosen.isCustom ? (
            <Tag light label={range} iconName="ui-calendar" onRemove={() => choose()} style={styles.tag} />
          ) : (
            <Caption soft accessibilityLabel={accessibilityLabel}>
              {range}
            </Caption>
          )}
          <LinkNavigation label="Escolher período" size="small" onPress={chooseRange} />
        </View>
      )}
    </>
  );
}

const PeriodBarsStyles = createStyles((tokens) => ({
  range: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: tokens.SizeSpaceSmall,
    paddingHorizontal: tokens.SizeSpaceRegular,
  },
  tag: { alignSelf: 'center' },
}));
