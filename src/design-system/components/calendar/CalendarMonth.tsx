/*
 * Lays out the weeks of one month as rows of days and turns the marks, limits and dots of the
 * whole calendar into the props of each day. `useDayKeys` names the one day that the Tab key
 * reaches, and its key handler sits on the outer view.
 */
import { View } from 'react-native';
import { type Day, type DayLimits, type DayMark, isDayAllowed } from '../../calendar';
import { type Month, today, weeksOf } from '../../calendar/months';
import { CalendarDay, DAY_HEIGHT } from './CalendarDay';
import { useDayKeys } from './useDayKeys';

export interface CalendarMonthProps {
  month: Month;
  marks: Record<Day, DayMark>;
  limits: DayLimits;
  /** Days with a dot, and what the dot means for screen readers. */
  dots?: { days: Day[]; label: string };
  /** Must be the same function on every render, otherwise all days are redrawn. */
  onPress(day: Day): void;
}

export function CalendarMonth({ month, marks, limits, dots, onPress }: CalendarMonthProps) {
  const now = today();
  const weeks = weeksOf(month);
  // The weeks contain null where a place belongs to no day of this month. Those places are left
  // out for the keyboard, but drawn below as empty cells, so that the other days stay under their
  // weekday.
  const days = weeks.flat().filter((day) => day !== null);
  const { stop, onKeyDown } = useDayKeys(days, marks, limits);
  // The cast keeps TypeScript from checking `onKeyDown` against the props of `View`.
  return (
    <View {...({ onKeyDown } as object)}>
      {weeks.map((week, index) => (
        <View key={index} style={{ flexDirection: 'row', height: DAY_HEIGHT }}>
          {week.map((day, weekday) =>
            day ? (
              <CalendarDay
                key={day}
                day={day}
                mark={marks[day]}
                dot={dots?.days.includes(day) ? dots.label : undefined}
                isToday={day === now}
                disabled={!isDayAllowed(day, limits)}
                isTabStop={day === stop}
                onPress={onPress}
              />
            ) : (
              <View key={weekday} style={{ flex: 1 }} />
            ),
          )}
        </View>
      ))}
    </View>
  );
}
