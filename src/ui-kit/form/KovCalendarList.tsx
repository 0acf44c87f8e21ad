import { type ReactNode, useCallback, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { a11y, type Box } from '@/design-system/box';
import { type Day, type DayLimits, markPeriod, type PeriodChoice, pickPeriodDay } from '@/design-system/calendar';
import { isDay, startMonth, today } from '@/design-system/calendar/months';
import { MonthList } from '@/design-system/components/calendar/MonthList';
import { WeekDays } from '@/design-system/components/calendar/WeekDays';
import type { CalendarInput } from './calendar-input';

export interface KovCalendarListProps extends Box, Pick<DayLimits, 'minDate' | 'maxDate'> {
  inputState?: CalendarInput;
  /** "period" for two dates. Anything else means a single date. */
  markingType?: string;
  /** Called whenever a day is pressed. */
  onDateChanged?(input: CalendarInput): void;
  /** The calendar starts in this day's month, by default that of the chosen day or of today. */
  current?: Day;
  /** How many months the calendar goes back and ahead. By default, `minDate` and `maxDate` decide. */
  pastScrollRange?: number;
  futureScrollRange?: number;
  showScrollIndicator?: boolean;
  /** Above and below the months. */
  header?: ReactNode;
  footer?: ReactNode;
}

/** A scrolling calendar for choosing a day or a period, used by screens for dates. */
export function KovCalendarList(props: KovCalendarListProps) {
  const { inputState = {}, markingType, minDate, maxDate, current } = props;
  const isPeriod = markingType === 'period';
  const isSecond = !isPeriod && inputState.calendarOpener === 'picker2';
  const [choice, setChoice] = useState<PeriodChoice>(inputState);
  const shown = isSecond ? choice.finalDate : choice.initialDate;
  const [month] = useState(() => startMonth([current, shown].find(isDay) ?? today(), props));
  const marks = useMemo(
    () => (isPeriod ? markPeriod(choice.initialDate, choice.finalDate) : markPeriod(shown)),
    [isPeriod, choice, shown],
  );
  const limits = useMemo(() => ({ minDate, maxDate }), [minDate, maxDate]);

  function press(day: Day) {
    const next = isPeriod ? pickPeriodDay(choice, day) : { ...choice, [isSecond ? 'finalDate' : 'initialDate']: day };
    setChoice(next);
    const { initialDate, finalDate } = next;
    props.onDateChanged?.({ ...inputState, initialDate, finalDate });
  }
  const latest = useRef(press);
  latest.current = press;

  return (
    <View {...a11y(props)} style={[{ flex: 1 }, props.style]}>
      {props.header}
      <WeekDays />
      <MonthList
        month={month}
        marks={marks}
        limits={limits}
        past={props.pastScrollRange}
        future={props.futureScrollRange}
        showScrollIndicator={props.showScrollIndicator}
        onPress={useCallback((day: Day) => latest.current(day), [])}
        style={{ flex: 1 }}
      />
      {props.footer}
    </View>
  );
}
