/*
 * Draws the month around the selected day as a calendar card that can be paged, with dots on the
 * days that have entries. The selected day belongs to the parent: the arrows and the days both end
 * in `onSelect`, and the new `selected` then decides the title, the marks and the query for the
 * dots.
 */
import { type Day, markPeriod } from '@/design-system/calendar';
import { monthOf } from '@/design-system/calendar/months';
import { CalendarMonth } from '@/design-system/components/calendar/CalendarMonth';
import { CalendarPager } from '@/design-system/components/calendar/CalendarPager';
import { WeekDays } from '@/design-system/components/calendar/WeekDays';
import { monthTitle } from '@/design-system/components/calendar/write-choice';
import { Card } from '@/design-system/components/card/Card';
import { NotLoaded } from '@/journeys/pages/NotLoaded';
import type { Bank } from '../banks/institutions';
import { DOT_LABEL, dayInNextMonth, monthAround, useDottedDays } from './days';

interface Props {
  banks: Bank[];
  selected: Day;
  onSelect(day: Day): void;
}

/** The month of the selected day. Days can be selected even if their dots are still loading or couldn't be loaded. */
export function AgendaCalendar({ banks, selected, onSelect }: Props) {
  const dots = useDottedDays(monthAround(selected), banks);
  const arrow = (step: 1 | -1) => {
    const day = dayInNextMonth(selected, step);
    // Without a handler, the pager has nothing to call for a month that can't be shown. Otherwise
    // the arrow selects a day: from 31 January 2026, the next one is 28 February.
    return day ? () => onSelect(day) : undefined;
  };
  return (
    <Card contentStyle={{ padding: 8 }}>
      <CalendarPager title={monthTitle(monthOf(selected))} onPrevious={arrow(-1)} onNext={arrow(1)} />
      <WeekDays />
      <CalendarMonth
        month={monthOf(selected)}
        marks={markPeriod(selected)}
        limits={{}}
        dots={{ days: dots.data ?? [], label: DOT_LABEL }}
        onPress={onSelect}
      />
      {dots.error && <NotLoaded what="os compromissos do mês" />}
    </Card>
  );
}
