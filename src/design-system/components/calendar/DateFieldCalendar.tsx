/*
 * Fills the calendar sheet with one view at a time: days, months or years. The visible month and
 * the choice are separate: arrows and larger steps move the month, and `useDateChoice` holds what
 * was picked. A tap picks only in the view that matches the unit of the request; in a larger view
 * it leads one step down, from years to months to days. Nothing reaches the field until the button
 * calls `confirm`.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { useLiveRegion } from '../../accessibility';
import { type DayLimits, markPeriod } from '../../calendar';
import { firstDay, isDay, type Month, shiftMonth, startMonth, today } from '../../calendar/months';
import { createStyles, useStyles } from '../../theme';
import { createTranslationGettersByNamespace } from '../../translations';
import { Button } from '../press/Button';
import { Caption } from '../text/Caption';
import { DAY_HEIGHT } from './CalendarDay';
import { CalendarMonth } from './CalendarMonth';
import { CalendarPager } from './CalendarPager';
import { MonthList } from './MonthList';
import { MonthSelector } from './MonthSelector';
import { touches } from './PeriodGrid';
import { type CalendarRequest, rulesOf } from './request';
import { useDateChoice } from './useDateChoice';
import { WeekDays } from './WeekDays';
import { monthTitle, writeChoice } from './write-choice';
import { YearSelector } from './YearSelector';

const DateFieldCalendarStyles = createStyles((tokens) => ({
  month: { minHeight: 6 * DAY_HEIGHT }, // room for the longest month, so that the arrows never move
  list: { height: 320 },
  hint: { marginTop: tokens.SizeSpaceSmall, textAlign: 'center' },
  button: { marginTop: tokens.SizeSpaceSmall },
}));

/** Starts with days. Tapping the title opens months, and then years. */
export function DateFieldCalendar(request: CalendarRequest) {
  const { initialDate, minDate, maxDate, disableWeekend, scrollable } = request;
  const { unit, isPeriod, months } = rulesOf(request);
  const texts = createTranslationGettersByNamespace('Calendar').default;
  const styles = useStyles(DateFieldCalendarStyles);
  const { choice, pick, confirm } = useDateChoice(request);
  // A valid `initialDate` comes first, then the end of the present choice, then today.
  // `startMonth` also gets the limits: with `initialDate` "2026-12-01" and `maxDate` "2008-05-15"
  // the calendar opens in May 2008. This is calculated on the first render only, so later changes
  // don't move the visible month.
  const [month, setMonth] = useState(() => startMonth(isDay(initialDate) ? initialDate : (choice.finalDate ?? today()), request));
  // A request for a month or a year starts in that view and never gets to the days.
  const [view, setView] = useState(unit);
  const marks = useMemo(() => markPeriod(choice.initialDate, choice.finalDate), [choice]);
  const limits = useMemo<DayLimits>(() => ({ minDate, maxDate, disableWeekend }), [minDate, maxDate, disableWeekend]);
  const year = Number(month.slice(0, 4));

  // If months are requested, November 2026 is picked as its first day, "2026-11-01". Otherwise the
  // tap only opens the days of that month.
  function selectMonth(selected: Month) {
    if (unit === 'month') {
      pick(firstDay(selected));
      return;
    }
    setMonth(selected);
    setView('day');
  }

  function selectYear(selected: number) {
    if (unit === 'year') {
      pick(`${selected}-01-01`);
      return;
    }
    // `month.slice(4)` keeps the "-12" of "2026-12", so choosing 2024 gives "2024-12". That month
    // may be outside the limits, but the month view uses only its year, and the next tap on a
    // month replaces it.
    setMonth(`${selected}${month.slice(4)}`);
    setView('month');
  }

  // Returns no function if the next month has no day within the limits, and that disables the
  // arrow. With `maxDate` "2026-12-31", a step from "2026-12" to "2027-01" gives undefined.
  const step = (by: number) => {
    const next = shiftMonth(month, by);
    return touches(next, minDate, maxDate) ? () => setMonth(next) : undefined;
  };
  const showMonths = () => setView('month');
  // While this is empty, the button stays disabled.
  const chosen = writeChoice(choice, unit);
  const longest = months ? ` (até ${months} meses)` : '';
  // While the last day is awaited, the hint asks for it and adds the longest period allowed, if
  // there is one. Otherwise it shows the chosen period, or asks for the first day.
  const hint = choice.isFinalDate ? texts.end + longest : chosen || texts.start;
  const choosing = useLiveRegion(hint);

  return (
    <View>
      {view === 'year' && (
        <YearSelector year={year} selected={choice} minDate={minDate} maxDate={maxDate} onSelect={selectYear} />
      )}
      {view === 'month' && (
        <MonthSelector
          year={year}
          selected={choice}
          minDate={minDate}
          maxDate={maxDate}
          onChangeYear={(next) => setMonth(`${next}${month.slice(4)}`)}
          onPressYear={() => setView('year')}
          onSelect={selectMonth}
        />
      )}
      {view === 'day' && !scrollable && (
        <>
          <CalendarPager title={monthTitle(month)} onPressTitle={showMonths} onPrevious={step(-1)} onNext={step(1)} />
          <WeekDays />
          <View style={styles.month}>
            <CalendarMonth month={month} marks={marks} limits={limits} onPress={pick} />
          </View>
        </>
      )}
      {view === 'day' && scrollable && (
        <>
          <WeekDays />
          <MonthList month={month} marks={marks} limits={limits} onPress={pick} onPressTitle={showMonths} style={styles.list} />
        </>
      )}
      {isPeriod && (
        <View {...choosing}>
          <Caption soft style={styles.hint}>
            {hint}
          </Caption>
        </View>
      )}
      <Button label={texts.button_label} disabled={!chosen} onPress={confirm} style={styles.button} />
    </View>
  );
}
