/*
 * Lets the customer pick one day in a bottom sheet. The chosen day is kept here as state: a tap in
 * the month list replaces it, and the marks are derived from it. The main button passes it to the
 * caller.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { type Day, markPeriod } from '@/design-system/calendar';
import { monthOf, today } from '@/design-system/calendar/months';
import { MonthList } from '@/design-system/components/calendar/MonthList';
import { WeekDays } from '@/design-system/components/calendar/WeekDays';
import { SheetFrame } from './SheetFrame';
import type { SheetBody } from './sheet-body';

export interface CalendarBody extends SheetBody {
  minDate?: Day;
  /** How many months the calendar goes back and ahead. */
  pastScrollRange?: number;
  futureScrollRange?: number;
  /** Called with "YYYY-MM-DD". */
  onPressOk?(date: Day): void;
}

export function CalendarSheet({ minDate, pastScrollRange, futureScrollRange, onPressOk, ...body }: CalendarBody) {
  const now = today();
  // Starts at today, or at minDate if that is later. Days are "YYYY-MM-DD" strings, so comparing
  // them as text gives their order in time.
  const [day, setDay] = useState<Day>(minDate && minDate > now ? minDate : now);
  // Worked out once, so choosing a day in another month doesn't change the month given to the
  // list.
  const [month] = useState(() => monthOf(day));
  const marks = useMemo(() => markPeriod(day), [day]);
  const limits = useMemo(() => ({ minDate }), [minDate]);
  return (
    <SheetFrame
      body={body}
      isList
      primary={{
        title: body.primaryButtonTitle ?? body.buttonTitle ?? 'CONFIRMAR',
        // With onPressOk, this button doesn't close the sheet itself. The callback has to do that.
        onPress: () => (onPressOk ? onPressOk(day) : body.dismissBottomSheet?.()),
      }}
      secondary={{
        title: body.secondaryButtonTitle,
        onPress: () => (body.secondaryButtonOnPress ?? body.dismissBottomSheet)?.(),
      }}
    >
      <View style={{ flexShrink: 1, paddingHorizontal: 16 }}>
        <WeekDays />
        <MonthList
          month={month}
          marks={marks}
          limits={limits}
          past={pastScrollRange}
          future={futureScrollRange}
          onPress={setDay}
          style={{ height: 320 }}
        />
      </View>
    </SheetFrame>
  );
}
